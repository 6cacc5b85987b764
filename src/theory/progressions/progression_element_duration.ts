import { Enumeration, enumerate } from '../../utils/enumeration';

/** Duration of a chord: a full bar, or the first or second half of a bar that two chords share. */
export class ProgressionElementDuration extends Enumeration {
  static readonly full = new ProgressionElementDuration();
  static readonly firstHalf = new ProgressionElementDuration();
  static readonly secondHalf = new ProgressionElementDuration();
  static readonly values = enumerate('ProgressionElementDuration', ProgressionElementDuration);
}
