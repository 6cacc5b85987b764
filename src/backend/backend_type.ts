import { Enumeration, enumerate } from '../utils/enumeration';

/** Where the learner chose to keep records: nowhere yet, on this device alone, or in an account. */
export class BackendType extends Enumeration {
  static readonly unset = new BackendType();
  static readonly local = new BackendType();
  static readonly pocketBase = new BackendType();
  static readonly values = enumerate('BackendType', BackendType);
}
