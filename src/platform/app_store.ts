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
  return undefined;
}
