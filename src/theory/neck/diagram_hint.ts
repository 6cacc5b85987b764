import { Enumeration, enumerate } from '../../utils/enumeration';

/** Text on the dots of a fretboard diagram: nothing, note names or interval symbols. */
export class DiagramHint extends Enumeration {
  static readonly none = new DiagramHint();
  static readonly notes = new DiagramHint();
  static readonly intervals = new DiagramHint();
  static readonly values = enumerate('DiagramHint', DiagramHint);
}
