import { isInShell, type Shell, shell } from './shell';

/** App store that installed the app. Undefined in a browser. */
export interface AppStore {
  /** Opens the store's page about the app. */
  openListing(): Promise<void>;
  /** True when the store can ask for a rating without leaving the app. */
  isReviewAvailable(): Promise<boolean>;
  /** Asks the store to show its rating dialog. The store may decide not to show the dialog. */
  requestReview(): Promise<void>;
}

export function appStore(): AppStore | undefined {
  return isInShell() ? shellAppStore() : undefined;
}

export const shellAppStore = (plugins: Shell<'AppReview'> = shell): AppStore => ({
  openListing: async () => (await plugins()).AppReview.openAppStore(),
  // Android can't tell in advance. On a device without the store, `requestReview` fails instead.
  isReviewAvailable: async () => true,
  requestReview: async () => (await plugins()).AppReview.requestReview(),
});
