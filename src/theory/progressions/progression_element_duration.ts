import { Enumeration, enumerate } from '../../utils/enumeration';

/** How long a chord of a progression lasts: a bar, or one half of a bar that two chords share. */
export class ProgressionElementDuration extends Enumeration {
  static readonly full = new ProgressionElementDuration();
  static readonly firstHalf = new ProgressionElementDuration();
  static readonly secondHalf = new ProgressionElementDuration();
  static readonly values = enumerate('ProgressionElementDuration', ProgressionElementDuration);
}
