/*
 * Requests the recording of a sentence and plays it on demand, even if the demand comes first.
 * `change` starts a request, `play` either plays the stored address or marks the voice as awaited,
 * and the reply plays only if that mark is still set. `stop` removes the mark as well as the
 * sound.
 */
import { useRef, useState } from 'react';

import { showFailure } from '#/components/toasts/show-failure';
import { useVoices } from '#/media/use-voices';
import { useAwaitedVoice } from '#/platform/playback/one-voice';
import type { Failure } from '#/services/http/types';
import { useRequest } from '#/store/use-request';
import type { Id } from '#/utils/id';

import { getSentenceAudioEn } from './requests';

interface Sentence {
  sentence: string;
  conversation_id?: Id;
}

/**
 * With neither `uri` nor `hasFailed`, the request is still under way.
 */
interface Recording {
  data: Sentence;
  uri?: string;
  hasFailed?: boolean;
}

/**
 * Reads an English sentence aloud. If `play` is called before the recording has arrived, the recording plays
 * as soon as it arrives.
 */
export function useReadAloud() {
  const [ask] = useRequest(getSentenceAudioEn);
  const voices = useVoices();
  const latest = useRef<Recording>(undefined);

  // The ref lets a reply's callback read the current value, while the state redraws the spinner.
  const isAwaited = useRef(false);
  const [isWaiting, setWaiting] = useState(false);
  function awaitVoice(isOn: boolean) {
    isAwaited.current = isOn;
    setWaiting(isOn);
  }
  useAwaitedVoice(isWaiting, () => awaitVoice(false));

  function stop() {
    awaitVoice(false);
    voices.stop();
  }

  function load(data: Sentence) {
    const recording: Recording = { data };
    latest.current = recording;

    function onFail(failure: Failure) {
      recording.hasFailed = true;
      if (isAwaited.current) showFailure(failure);
      awaitVoice(false);
    }
    ask({
      data: { ...data, feature: 'QUIBO_GPT' },
      onSuccess({ data: uri }) {
        if (!uri) return onFail({});
        recording.uri = uri;
        // Has to be checked before the next line clears the mark.
        if (isAwaited.current) voices.play(uri);
        awaitVoice(false);
      },
      onFail,
    });
  }

  return {
    isWaiting,
    stop,
    /** Requests the recording of another sentence. The previous one doesn't play any more. */
    change(data: Sentence) {
      stop();
      load(data);
    },
    play() {
      const { uri, hasFailed, data } = latest.current ?? {};
      if (uri) return voices.play(uri);
      awaitVoice(true);
      // Requests again only after a failure. While the first request runs, waiting is enough.
      if (hasFailed && data) load(data);
    },
  };
}
