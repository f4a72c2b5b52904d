import { useEffect, useEffectEvent, useState } from 'react';

import { ggTranslate, showUntranslated, type Untranslated } from '#/components/markup/requests';
import { textToTranslate } from '#/features/talks/voice-chat/chat/use-translation';
import { joinTranslation } from '#/features/talks/voice-chat/translation';
import { useRequest } from '#/store/use-request';

/** What the character says, in Vietnamese. Whoever has asked for it once gets it after every answer. */
export function useAnswerTranslation(answer: string, isSaid: boolean) {
  const [translate, isLoading] = useRequest(ggTranslate);
  const [isWanted, setWanted] = useState(false);
  const [found, setFound] = useState({ of: '', text: '' });
  // An answer grows, and keeps the translation of its beginning until the whole is there.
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
