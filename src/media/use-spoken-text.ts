import type { UnknownAction } from '@reduxjs/toolkit';
import { useRef, useState } from 'react';

import { showFailure } from '#/components/toasts/show-failure';
import { useAwaitedVoice } from '#/platform/playback/one-voice';
import type { Failure } from '#/services/http/types';
import type { RequestPayload } from '#/store/answer';
import { useRequest } from '#/store/use-request';

import { getTextToSpeech } from './requests';
import { useModelVoice } from './use-model-voice';

/** How a text gets its voice. */
interface VoiceRequest<Data, Reply> {
  request: (payload: RequestPayload<Data, Reply>) => UnknownAction;
  dataOf: (text: string) => Data;
  /** Nothing where the reply holds no voice. */
  addressOf: (reply: Reply) => string | undefined;
}

/** Words and phrases in the server's English voice. `source` tells it who asks. */
export const textToSpeech = (source?: string) => ({
  request: getTextToSpeech,
  dataOf: (text: string) => ({ text, source }),
  addressOf: ({ data }: { data?: { audio_url?: string } }) => data?.audio_url,
});

/**
 * Says texts, each at a press and from its start. A voice is fetched once. `player` has to be drawn;
 * it falls silent with its screen.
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

  /** `own` is the text's recording, where it has one. */
  function say(text: string, own?: string) {
    play();
    const known = own || fetched.current.get(text);
    if (text === asked?.text && known === asked.uri) return;

    // Without an address the player is empty, so the text before is not heard again.
    setAsked({ text, uri: known });
    if (known) return;

    // The learner may have gone on to another text meanwhile.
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
    /** The text that is being said, from the press on. */
    spoken: rate === undefined ? undefined : asked?.text,
  };
}
