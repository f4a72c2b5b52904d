import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useReducer, useRef } from 'react';

import { useDueEvent } from '#/hooks/due-event';
import { useStandingClock, useTimers } from '#/hooks/timers';
import { GlobalAudioSequencePlayer } from '#/media/players/GlobalAudioSequencePlayer';
import {
  WatchdogAudioPlayer,
  type WatchdogAudioPlayerHandle,
} from '#/media/players/WatchdogAudioPlayer';
import type { AsrResult } from '#/media/speech/types';

import { missIn, newAnswer, spokenAnswer } from './spoken-answer';

/** How long audio may take to start playing, in milliseconds. */
const START_LIMIT = 5000;

/** A question's audio counts as ended after this many milliseconds, because it must have got stuck. */
const LONGEST_QUESTION = 30_000;

interface VoiceProps {
  uri: string;
  /** Also called if the audio fails, or if the browser refuses to play it. */
  onEnd: () => void;
}

function Voice({ uri, onEnd }: VoiceProps) {
  const player = useRef<WatchdogAudioPlayerHandle>(null);
  const play = useEffectEvent(() => player.current?.handlePlay(uri, onEnd));
  useEffect(() => play(), [uri]);
  return <WatchdogAudioPlayer ref={player} startLimit={START_LIMIT} afterError={0} />;
}

interface Voices {
  /** Played before the question. */
  intro?: string;
  question?: string;
}

/**
 * Reads a question aloud, and keeps track of the takes that answer it. The component must render `voices`,
 * which plays the audio. If the learner opens another screen, the audio stops and the current take is
 * dropped.
 */
export function useSpokenAnswer({ intro, question }: Voices) {
  const [answer, send] = useReducer(spokenAnswer, !!question, newAnswer);
  const { sound, take, words, recording, canConfirm, responseTime = 0 } = answer;
  useDueEvent(answer.due, send);
  const now = useStandingClock();
  const show = useEffectEvent(() => send({ type: 'show', now: now() }));
  useEffect(() => show(), []);

  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) send({ type: 'leave' });
  }, [isFocused]);
  const endSound = () => send({ type: 'endSound', now: now() });
  const after = useTimers();
  const limitQuestion = useEffectEvent(() => after(LONGEST_QUESTION, endSound));
  useEffect(() => (sound === 'question' ? limitQuestion() : undefined), [sound]);
  const voice = { intro: undefined, question, replay: recording, none: undefined }[sound];

  return {
    words,
    miss: missIn(answer),
    canConfirm,
    isRecording: take === 'recording',
    /** True while a take is being recorded or recognised. */
    isBusy: take !== 'none',
    /** True once the question's audio is over, even if it failed or the learner interrupted it. */
    isAsked: sound !== 'intro' && sound !== 'question',
    /** The answer as it is sent to the server. */
    record: { answer: words, answer_url: recording, response_time: responseTime / 1000 },

    start: () => send({ type: 'speak', now: now() }),
    stop: () => send({ type: 'stop' }),
    setRecognising: (isOn: boolean) => send({ type: 'recognise', isOn }),
    hear: (text?: string) => send({ type: 'hear', text }),
    keep: ({ audio_url }: AsrResult) => send({ type: 'keep', url: audio_url }),
    /** Stops the audio and drops the current take. The learner can start a new one afterwards. */
    leave: () => send({ type: 'leave' }),

    voices: (
      <>
        {sound === 'intro' && <GlobalAudioSequencePlayer audioData={[intro]} onEnd={endSound} />}
        {!!voice && <Voice key={sound} uri={voice} onEnd={endSound} />}
      </>
    ),
  };
}
