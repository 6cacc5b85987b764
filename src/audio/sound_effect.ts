import { Enumeration, enumerate } from '../utils/enumeration';

/** Short sounds for quizzes: right answer, wrong answer, and one for each range of final scores. */
export class SoundEffect extends Enumeration {
  static readonly quizSuccess = new SoundEffect();
  static readonly quizFailure = new SoundEffect();
  static readonly score0 = new SoundEffect();
  static readonly score25 = new SoundEffect();
  static readonly score50 = new SoundEffect();
  static readonly score75 = new SoundEffect();
  static readonly score100 = new SoundEffect();
  static readonly scoreMax = new SoundEffect();
  static readonly values = enumerate('SoundEffect', SoundEffect);

  get asset(): string {
    return `assets/sounds/${this.memberName}.mp3`;
  }
}
