import * as StoreReview from 'expo-store-review';
import { Linking, Platform } from 'react-native';

import { settings } from '#/constants/settings';

/** Whether this app comes from a store that learners can rate it in. */
export const hasStore = true;

/** Whether the store's own review window can open inside the app. */
export const isReviewAvailable = () => StoreReview.isAvailableAsync().catch(() => false);

/** Opens the store's page for writing a review. False where it can't be opened. */
export async function openReviewPage(): Promise<boolean> {
  try {
    const page = StoreReview.storeUrl();
    if (!page) return false;
    await Linking.openURL(Platform.OS === 'ios' ? `${page}?action=write-review` : page);
    return true;
  } catch {
    return false;
  }
}

/** The app's own page in its store. */
export const appPage = () => StoreReview.storeUrl() ?? settings.DOWNLOAD_LINK;

/** Hands the learner over to the store. A store that can't be reached is none of their business. */
export async function startReview() {
  // The review window of iOS may decide to stay away; the page for writing one always opens.
  if (Platform.OS === 'ios') await openReviewPage();
  else await StoreReview.requestReview().catch(() => {});
}
