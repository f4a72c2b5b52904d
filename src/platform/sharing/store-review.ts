import * as StoreReview from 'expo-store-review';
import { Linking, Platform } from 'react-native';

import { settings } from '#/constants/settings';

/** Whether this app comes from a store where learners can rate it. */
export const hasStore = true;

/** Whether the store's review dialog can open inside the app. */
export const isReviewAvailable = () => StoreReview.isAvailableAsync().catch(() => false);

/** Opens the store's page for writing a review. Resolves to false if that fails. */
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

/** The URL of the app's page in its store. */
export const appPage = () => StoreReview.storeUrl() ?? settings.DOWNLOAD_LINK;

/** Asks the learner to review the app in its store. Does nothing if the store can't be reached. */
export async function startReview() {
  // On iOS, the review dialog may not open. The page for writing a review always does.
  if (Platform.OS === 'ios') await openReviewPage();
  else await StoreReview.requestReview().catch(() => {});
}
