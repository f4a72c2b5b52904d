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

/** Milliseconds in which a voice must start to play. */
const START_LIMIT = 5000;

/** A question that has not come to its end by then (ms) has got stuck on its way. */
const LONGEST_QUESTION = 30_000;

interface VoiceProps {
  uri: string;
  /** Also where it fails, or the browser keeps it silent. */
  onEnd: () => void;
}

function Voice({ uri, onEnd }: VoiceProps) {
  const player = useRef<WatchdogAudioPlayerHandle>(null);
  const play = useEffectEvent(() => player.current?.handlePlay(uri, onEnd));
  useEffect(() => play(), [uri]);
  return <WatchdogAudioPlayer ref={player} startLimit={START_LIMIT} afterError={0} />;
}

interface Voices {
  /** Speaks first. */
  intro?: string;
  question?: string;
}

/**
 * Reads a question out and follows the takes at answering it. `voices` have to be drawn. On another
 * screen nothing sounds, and nobody is listened to.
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
    /** A take is under way, or its words are awaited. */
    isBusy: take !== 'none',
    /** The question has been read out, as far as it could be. */
    isAsked: sound !== 'intro' && sound !== 'question',
    /** The answer as it is saved. */
    record: { answer: words, answer_url: recording, response_time: responseTime / 1000 },

    start: () => send({ type: 'speak', now: now() }),
    stop: () => send({ type: 'stop' }),
    setRecognising: (isOn: boolean) => send({ type: 'recognise', isOn }),
    hear: (text?: string) => send({ type: 'hear', text }),
    keep: ({ audio_url }: AsrResult) => send({ type: 'keep', url: audio_url }),
    /** Ends every sound and recording. Another recording begins anew. */
    leave: () => send({ type: 'leave' }),

    voices: (
      <>
        {sound === 'intro' && <GlobalAudioSequencePlayer audioData={[intro]} onEnd={endSound} />}
        {!!voice && <Voice key={sound} uri={voice} onEnd={endSound} />}
      </>
    ),
  };
}
