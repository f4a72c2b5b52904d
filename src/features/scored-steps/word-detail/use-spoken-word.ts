import { useState } from 'react';

import { showFailure } from '#/components/toasts/show-failure';
import { pauseAudio } from '#/media/global-audio';
import type { Failure } from '#/services/http/types';
import { getTextToSpeech } from '#/store/app-requests/actions';
import { useRequest } from '#/store/use-request';

import { useModelVoice } from '../take/use-model-voice';

/** Says a word in the server's voice, which is fetched once while the word stays the same. */
export function useSpokenWord() {
  const [send] = useRequest(getTextToSpeech);
  const [asked, setAsked] = useState<{ text: string; uri?: string }>();
  const { play, stop, player } = useModelVoice(asked?.uri);

  function onFail(failure: Failure) {
    setAsked(undefined);
    pauseAudio();
    showFailure(failure);
  }

  function say(text: string) {
    play();
    if (text === asked?.text) return;
    // Without an address the player is empty, so the word before is not heard again.
    setAsked({ text });
    send({
      data: { text },
      onSuccess: ({ data }) =>
        data?.audio_url ? setAsked({ text, uri: data.audio_url }) : onFail({}),
      onFail,
    });
  }

  return { say, stop, player };
}
