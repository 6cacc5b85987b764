import { Enumeration, enumerate } from '../../utils/enumeration';

/** Roots that a fretboard diagram highlights. */
export class DiagramRootHighlight extends Enumeration {
  static readonly none = new DiagramRootHighlight();
  static readonly first = new DiagramRootHighlight();
  static readonly middle = new DiagramRootHighlight();
  static readonly last = new DiagramRootHighlight();
  static readonly all = new DiagramRootHighlight();
  static readonly values = enumerate('DiagramRootHighlight', DiagramRootHighlight);
}
