import { isInShell, type Shell, shell } from './shell';

/** The store that the app came from. A browser has none. */
export interface AppStore {
  /** Shows the app's page in the store. */
  openListing(): Promise<void>;
  /** Whether the store can ask for a rating inside the app. */
  isReviewAvailable(): Promise<boolean>;
  /** The store decides whether and how it asks. */
  requestReview(): Promise<void>;
}

export function appStore(): AppStore | undefined {
  return isInShell() ? shellAppStore() : undefined;
}

export const shellAppStore = (plugins: Shell<'AppReview'> = shell): AppStore => ({
  openListing: async () => (await plugins()).AppReview.openAppStore(),
  // A device without the store says so when it is asked for the review.
  isReviewAvailable: async () => true,
  requestReview: async () => (await plugins()).AppReview.requestReview(),
});
