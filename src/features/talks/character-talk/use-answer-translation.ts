import { useEffect, useEffectEvent, useState } from 'react';

import { ggTranslate, showUntranslated, type Untranslated } from '#/components/markup/requests';
import { textToTranslate } from '#/features/talks/voice-chat/chat/use-translation';
import { joinTranslation } from '#/features/talks/voice-chat/translation';
import { useRequest } from '#/store/use-request';

/**
 * Translates the character's answers into Vietnamese. Once the learner has asked for a translation, all
 * later answers are translated too.
 */
export function useAnswerTranslation(answer: string, isSaid: boolean) {
  const [translate, isLoading] = useRequest(ggTranslate);
  const [isWanted, setWanted] = useState(false);
  const [found, setFound] = useState({ of: '', text: '' });
  // An answer grows message by message. Until it is complete, the translation of its beginning stays
  // visible.
  const translation = found.of && answer.startsWith(found.of) ? found.text : '';

  const ask = (onFail?: (failure: Untranslated) => void) =>
    translate({
      data: { word: textToTranslate(answer) },
      onSuccess: (reply) => setFound({ of: answer, text: joinTranslation(reply) }),
      onFail,
    });

  const follow = useEffectEvent(() => {
    if (isWanted && found.of !== answer) ask();
  });
  useEffect(() => {
    if (isSaid) follow();
  }, [isSaid, answer]);

  return {
    translation,
    isLoading,
    handleTranslate() {
      setWanted(true);
      ask(showUntranslated);
    },
  };
}
