import { type AuthRecord, BaseAuthStore } from 'pocketbase';
import { readObject } from '../../utils/json';
import { LocalSettings } from '../settings/local_settings';

/** The sign-in to an account, stored in the settings so that it outlasts a restart of the app. */
export class StoredSignIn extends BaseAuthStore {
  constructor() {
    super();
    this.restore();
  }

  /** Reads the stored sign-in, which another window may have changed. */
  restore(): void {
    const { token, model } = parse(LocalSettings.pocketbaseAuth.value);
    this.baseToken = typeof token === 'string' ? token : '';
    this.baseModel = (model as AuthRecord | undefined) ?? null;
  }

  override save(token: string, record?: AuthRecord): void {
    super.save(token, record);
    LocalSettings.pocketbaseAuth.change(JSON.stringify({ token, model: record }));
  }

  override clear(): void {
    super.clear();
    LocalSettings.pocketbaseAuth.change('');
  }
}

function parse(stored: string): Readonly<Record<string, unknown>> {
  try {
    return readObject(JSON.parse(stored));
  } catch {
    return {};
  }
}
