import { isInShell, type Shell, shell } from './shell';

/** App store of the device, such as Google Play. Not available in browsers. */
export interface AppStore {
  /** Opens the app's page in the app store. */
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
  // Always true, because Android can't tell in advance whether its rating dialog can open.
  isReviewAvailable: async () => true,
  requestReview: async () => (await plugins()).AppReview.requestReview(),
});
