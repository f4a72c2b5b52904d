import { useState } from 'react';

import { showFailure } from '#/components/toasts/show-failure';
import { DD_RUM_SERVICE } from '#/constants/tracking';
import type { Failure } from '#/services/http/types';
import { monitoring } from '#/services/monitoring';
import { ggTranslate } from '#/store/app-requests/actions';
import { useRequest } from '#/store/use-request';

import { joinTranslation } from '../translation';

const service = DD_RUM_SERVICE.QUIBO_GPT;

/** What stands in colour is Vietnamese already; of the other tags only the first pair is known. */
export const textToTranslate = (title: string) =>
  title
    .replace(/<orange>.*?<\/orange>|<blue>.*?<\/blue>/gis, '')
    .replace('<b>', '')
    .replace('</b>', '')
    .replace('</ b>', '');

/** A row's translation: asked for at the first press, then shown and hidden. */
export function useTranslation(title: string) {
  const [translate, isLoading] = useRequest(ggTranslate);
  const [translation, setTranslation] = useState('');
  const [isShown, setShown] = useState(false);

  function toggle() {
    if (translation) return setShown(!isShown);
    const sentence = textToTranslate(title);
    const stop = () => monitoring.stopAction('translate_sentence', { service, sentence });
    monitoring.startAction('translate_sentence', { service, sentence });

    function onFail(failure: Failure) {
      stop();
      monitoring.addError('translate_sentence_fail', { service, message: failure });
      // The service's own words are not meant for learners.
      showFailure({ ...failure, message: undefined });
    }
    translate({
      data: { word: sentence },
      onSuccess(reply) {
        const text = joinTranslation(reply);
        if (!text) return onFail({});
        stop();
        setTranslation(text);
        setShown(true);
      },
      onFail,
      onReplaced: stop,
    });
  }

  return { translation, isShown, isLoading, toggle };
}
