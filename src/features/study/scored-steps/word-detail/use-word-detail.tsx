import { useEffect, useEffectEvent, useState } from 'react';

import { studyName, watched } from '#/features/study/study-lessons/watching';
import { useRequest } from '#/store/use-request';

import { pronunciationGuideIPA, type IpaGuide } from '../requests';
import type { WordRecord } from '../take/word-record';
import { WordDetailModal } from './WordDetailModal';

const GUIDE_ACTION = studyName('_call_api_get_pronunciation_guide_ipa');

/**
 * The window that shows a word of a take in detail. The pronunciation guide is loaded when the step opens,
 * and the step also works without it.
 */
export function useWordDetail() {
  const [guide, setGuide] = useState<IpaGuide>();
  const [send] = useRequest(pronunciationGuideIPA);
  const load = useEffectEvent(() => send(watched(GUIDE_ACTION, { onSuccess: setGuide })));
  useEffect(() => load(), []);

  const [isVisible, setVisible] = useState(false);
  const [shown, setShown] = useState<{ word: WordRecord; recording?: string }>();

  return {
    /** `recording` is the take that contains the word. */
    open(word: WordRecord, recording?: string) {
      setShown({ word, recording });
      setVisible(true);
    },
    modal: (
      <WordDetailModal
        isVisible={isVisible}
        data={shown?.word}
        userAudio={shown?.recording}
        guideIpa={guide}
        onClose={() => setVisible(false)}
      />
    ),
  };
}
