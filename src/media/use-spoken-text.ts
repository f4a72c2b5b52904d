import type { UnknownAction } from '@reduxjs/toolkit';
import { useRef, useState } from 'react';

import { showFailure } from '#/components/toasts/show-failure';
import { useAwaitedVoice } from '#/platform/playback/one-voice';
import type { Failure } from '#/services/http/types';
import type { RequestPayload } from '#/store/answer';
import { useRequest } from '#/store/use-request';

import { getTextToSpeech } from './requests';
import { useModelVoice } from './use-model-voice';

/** How to request the voice for a text. */
interface VoiceRequest<Data, Reply> {
  request: (payload: RequestPayload<Data, Reply>) => UnknownAction;
  dataOf: (text: string) => Data;
  /** The address of the voice, or undefined if the reply contains none. */
  addressOf: (reply: Reply) => string | undefined;
}

/**
 * The request for the server's English voice, to pass to `useSpokenText`. `source` tells the server which
 * part of the app asks.
 */
export const textToSpeech = (source?: string) => ({
  request: getTextToSpeech,
  dataOf: (text: string) => ({ text, source }),
  addressOf: ({ data }: { data?: { audio_url?: string } }) => data?.audio_url,
});

/**
 * Says a text aloud at a press, always from its start. The voice of each text is fetched only once. Render
 * `player`, which makes the sound. It falls silent when the learner leaves the screen.
 */
export function useSpokenText<Data, Reply>({
  request,
  dataOf,
  addressOf,
}: VoiceRequest<Data, Reply>) {
  const [send] = useRequest(request);
  const fetched = useRef(new Map<string, string>());
  const [asked, setAsked] = useState<{ text: string; uri?: string }>();
  const { rate, play, stop, player } = useModelVoice(asked?.uri);
  useAwaitedVoice(rate !== undefined && !!asked && !asked.uri, stop);

  /** Says a text. `own` is the text's own recording, if it has one. */
  function say(text: string, own?: string) {
    play();
    const known = own || fetched.current.get(text);
    if (text === asked?.text && known === asked.uri) return;

    // If `known` is undefined, this removes the player. Otherwise the previous text would be heard again
    // until the new voice arrives.
    setAsked({ text, uri: known });
    if (known) return;

    // The learner may have chosen another text meanwhile. If so, the reply changes nothing.
    const settle = (next?: { text: string; uri: string }) =>
      setAsked((now) => (now?.text === text && !now.uri ? next : now));
    const onFail = (failure: Failure) => {
      settle();
      showFailure(failure);
    };
    send({
      data: dataOf(text),
      onSuccess(reply) {
        const uri = addressOf(reply);
        if (!uri) return onFail({});
        fetched.current.set(text, uri);
        settle({ text, uri });
      },
      onFail,
    });
  }

  return {
    say,
    stop,
    player,
    /** The text that is being said, from the press on, even if its voice is still loading. */
    spoken: rate === undefined ? undefined : asked?.text,
  };
}
