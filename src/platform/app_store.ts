import { isInShell, type Shell, shell } from './shell';

/** The device's app store. Browsers have none. */
export interface AppStore {
  /** Opens the store's page about the app. */
  openListing(): Promise<void>;
  /** True if the store's rating dialog can open inside the app. */
  isReviewAvailable(): Promise<boolean>;
  /** Asks the store to show its rating dialog. The store may decide not to show the dialog. */
  requestReview(): Promise<void>;
}

export function appStore(): AppStore | undefined {
  return isInShell() ? shellAppStore() : undefined;
}

export const shellAppStore = (plugins: Shell<'AppReview'> = shell): AppStore => ({
  openListing: async () => (await plugins()).AppReview.openAppStore(),
  // Android can't check this in advance. On a device without the store, `requestReview` throws an error.
  isReviewAvailable: async () => true,
  requestReview: async () => (await plugins()).AppReview.requestReview(),
});
