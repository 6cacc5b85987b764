import { type AuthRecord, BaseAuthStore } from 'pocketbase';
import { readObject } from '../../utils/json';
import { LocalSettings } from '../settings/local_settings';

/** The sign-in to an account, which lasts from one start of the app to the next. */
export class StoredSignIn extends BaseAuthStore {
  constructor() {
    super();
    this.restore();
  }

  /** Takes what is stored, also when another window has changed it. */
  restore(): void {
    const { token, model } = parse(LocalSettings.pocketbaseAuth.value);
    this.baseToken = typeof token === 'string' ? token : '';
    this.baseModel = (model as AuthRecord | undefined) ?? null;
  }

  override save(token: string, record?: AuthRecord): void {
    super.save(token, record);
    LocalSettings.pocketbaseAuth.value = JSON.stringify({ token, model: record });
  }

  override clear(): void {
    super.clear();
    LocalSettings.pocketbaseAuth.value = '';
  }
}

function parse(stored: string): Readonly<Record<string, unknown>> {
  try {
    return readObject(JSON.parse(stored));
  } catch {
    return {};
  }
}
