import { Enumeration, enumerate } from '../utils/enumeration';

/** Where the learner has chosen to store records: only on this device (`local`), or in an account (`pocketBase`). */
export class BackendType extends Enumeration {
  static readonly unset = new BackendType();
  static readonly local = new BackendType();
  static readonly pocketBase = new BackendType();
  static readonly values = enumerate('BackendType', BackendType);
}
