import { Enumeration, enumerate } from '../../utils/enumeration';

/** What the dots of a fretboard say. */
export class DiagramHint extends Enumeration {
  static readonly none = new DiagramHint();
  static readonly notes = new DiagramHint();
  static readonly intervals = new DiagramHint();
  static readonly values = enumerate('DiagramHint', DiagramHint);
}
