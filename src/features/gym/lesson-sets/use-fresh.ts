import { useIsFocused } from '@react-navigation/native';

import { useSelector } from '#/store/selectors';
import { useReply } from '#/store/use-reply';
import type { Id } from '#/utils/id';

import { requestPersonalVocabBucket } from './requests';

/**
 * Loads the list of sets or, with an id, the phrases of one set. Loads again whenever the learner comes back
 * to the screen, because other screens change them.
 */
const useFresh = (bucket_id?: Id) =>
  useReply(
    requestPersonalVocabBucket,
    bucket_id === undefined ? undefined : { bucket_id },
    useIsFocused(),
  ).frame;

export function useSets() {
  const content = useFresh();
  const sets = useSelector(({ lessonSets }) => lessonSets.sets);
  return { sets, content };
}

export function usePhrases(bucket_id: Id) {
  const content = useFresh(bucket_id);
  const phrases = useSelector(({ lessonSets }) => lessonSets.phrases[bucket_id]) ?? [];
  return { phrases, content };
}
