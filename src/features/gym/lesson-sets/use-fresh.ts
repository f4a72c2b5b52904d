import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { useRequest } from '#/store/use-request';
import type { Id } from '#/utils/id';

import type { LessonSet, LessonSetDetail } from './records';
import { requestPersonalVocabBucket } from './requests';

/**
 * Loads whenever the learner comes to the screen, for other screens change the sets. What is shown
 * stays until the answer comes, and also when none does.
 */
function useFresh(bucket_id?: Id) {
  const isFocused = useIsFocused();
  const [request, isBusy] = useRequest(requestPersonalVocabBucket);
  const [found, setFound] = useState<{ reply: LessonSet[] | LessonSetDetail | undefined }>();
  const [hasFailed, setFailed] = useState(false);

  const load = () =>
    request({
      data: bucket_id === undefined ? undefined : { bucket_id },
      onSuccess: (reply) => setFound({ reply }),
      onFail: () => setFailed(true),
    });
  const comeBack = useEffectEvent(load);
  useEffect(() => {
    if (isFocused) comeBack();
  }, [isFocused]);

  /** For the frame around the screen's content. */
  const content = { isLoading: !found && (isBusy || !hasFailed), isFailed: !found, onReload: load };
  return { found, content };
}

/** The learner's sets. */
export function useSets() {
  const { found, content } = useFresh();
  const sets = Array.isArray(found?.reply) ? found.reply : [];
  return { sets, content };
}

/** What one set holds. */
export function usePhrases(bucket_id: Id) {
  const { found, content } = useFresh(bucket_id);
  const phrases = (Array.isArray(found?.reply) ? undefined : found?.reply?.sentences) ?? [];
  return { phrases, content };
}
