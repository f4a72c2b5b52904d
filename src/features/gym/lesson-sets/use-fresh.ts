import { useIsFocused } from '@react-navigation/native';

import { useReply } from '#/store/use-reply';
import type { Id } from '#/utils/id';

import { requestPersonalVocabBucket } from './requests';

/** Loads whenever the learner comes to the screen, for other screens change the sets. */
const useFresh = (bucket_id?: Id) =>
  useReply(
    requestPersonalVocabBucket,
    bucket_id === undefined ? undefined : { bucket_id },
    useIsFocused(),
  );

/** The learner's sets. */
export function useSets() {
  const { reply, frame } = useFresh();
  return { sets: Array.isArray(reply) ? reply : [], content: frame };
}

/** What one set holds. */
export function usePhrases(bucket_id: Id) {
  const { reply, frame } = useFresh(bucket_id);
  return { phrases: (Array.isArray(reply) ? undefined : reply?.sentences) ?? [], content: frame };
}
