import * as StoreReview from 'expo-store-review';
import { Linking, Platform } from 'react-native';

/** Whether this app comes from a store that learners can rate it in. */
export const hasStore = true;

/** Whether the store's own review window can open inside the app. */
export const isReviewAvailable = () => StoreReview.isAvailableAsync().catch(() => false);

/** Hands the learner over to the store. A store that can't be reached is none of their business. */
export async function startReview() {
  try {
    if (Platform.OS !== 'ios') return await StoreReview.requestReview();
    // The review window of iOS may decide to stay away; the page for writing one always opens.
    const page = StoreReview.storeUrl();
    if (page) await Linking.openURL(`${page}?action=write-review`);
  } catch {
    // The learner has answered all the same.
  }
}
