import { Enumeration, enumerate } from '../../utils/enumeration';

/** Maximum width of a page's content, in pixels. */
export class ConstraintSize extends Enumeration {
  static readonly xsmall = new ConstraintSize(360);
  static readonly small = new ConstraintSize(480);
  static readonly medium = new ConstraintSize(600);
  static readonly large = new ConstraintSize(720);
  static readonly xlarge = new ConstraintSize(840);
  static readonly values = enumerate('ConstraintSize', ConstraintSize);

  private constructor(readonly width: number) {
    super();
  }
}
