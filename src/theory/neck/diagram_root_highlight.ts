/*
 * Defines a fixed set of shared instances that other code can compare by identity.
 */
import { Enumeration, enumerate } from '../../utils/enumeration';

/** Selects which roots are highlighted in a fretboard diagram. */
export class DiagramRootHighlight extends Enumeration {
  static readonly none = new DiagramRootHighlight();
  static readonly first = new DiagramRootHighlight();
  static readonly middle = new DiagramRootHighlight();
  static readonly last = new DiagramRootHighlight();
  static readonly all = new DiagramRootHighlight();
  /**
   * Has to stay below the choices, because static fields are initialised from top to bottom.
   */
  static readonly values = enumerate('DiagramRootHighlight', DiagramRootHighlight);
}
