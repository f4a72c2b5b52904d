import { useState } from 'react';

import { ggTranslate, showUntranslated } from '#/components/markup/requests';
import { DD_RUM_SERVICE } from '#/constants/tracking';
import type { Failure } from '#/services/http/types';
import { monitoring } from '#/services/monitoring';
import { useRequest } from '#/store/use-request';

import { joinTranslation } from '../translation';

const service = DD_RUM_SERVICE.QUIBO_GPT;

/**
 * The part of a message that is sent for translation. Coloured text is left out, because it is already
 * Vietnamese. The first pair of `<b>` tags is removed, and any other tags are sent with the text.
 */
export const textToTranslate = (title: string | number) =>
  String(title)
    .replace(/<orange>.*?<\/orange>|<blue>.*?<\/blue>/gis, '')
    .replace('<b>', '')
    .replace('</b>', '')
    .replace('</ b>', '');

interface Watch {
  onAsk?: () => void;
  /** Called when the request has ended, whether it succeeded or failed. */
  onAnswered?: () => void;
  onFail?: (failure: Failure) => void;
}

/**
 * A sentence with its translation. `toggle` requests the translation. Once it is there, `toggle` hides it or
 * shows it again.
 */
export function useSentenceTranslation(sentence: string, watch: Watch = {}) {
  const [translate, isLoading] = useRequest(ggTranslate);
  const [translation, setTranslation] = useState('');
  const [isShown, setShown] = useState(false);

  function toggle() {
    if (translation) return setShown(!isShown);

    watch.onAsk?.();
    function onFail(failure: Failure) {
      watch.onAnswered?.();
      watch.onFail?.(failure);
      showUntranslated(failure);
    }
    translate({
      data: { word: sentence },
      onSuccess(reply) {
        const text = joinTranslation(reply);
        if (!text) return onFail({});
        watch.onAnswered?.();
        setTranslation(text);
        setShown(true);
      },
      onFail,
    });
  }

  return { translation, isShown, isLoading, toggle };
}

/** Translates a chat message like `useSentenceTranslation`, and reports the requests to monitoring. */
export function useTranslation(title: string) {
  const sentence = textToTranslate(title);
  return useSentenceTranslation(sentence, {
    onAsk: () => monitoring.startAction('translate_sentence', { service, sentence }),
    onAnswered: () => monitoring.stopAction('translate_sentence', { service, sentence }),
    onFail: (message) => monitoring.addError('translate_sentence_fail', { service, message }),
  });
}
