import { isInShell, type Shell, shell } from './shell';

/** App store of the device, such as Google Play. Not available in browsers. */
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
  // Android can't check in advance whether the dialog is available. Without a store, `requestReview` throws an error.
  isReviewAvailable: async () => true,
  requestReview: async () => (await plugins()).AppReview.requestReview(),
});
