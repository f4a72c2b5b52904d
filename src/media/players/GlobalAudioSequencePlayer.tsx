import { useIsFocused } from '@react-navigation/native';
import {
  createRef,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useReducer,
  type Ref,
} from 'react';

import { VOLUME } from '#/constants/media';
import { useAppState } from '#/hooks/app-state';
import { useDueEvent } from '#/hooks/due-event';
import { useIsListening } from '#/platform/playback/one-voice';
import { trackingError } from '#/services/tracking';

import { getLink } from '../files';
import { audioSequence, SILENCE, type Address } from './audio-sequence';
import { TrackedAudioPlayer } from './tracked-players';

export interface AudioSequenceHandle {
  /** Ends the sequence at once, without `onEnd`. */
  onPaused: () => void;
}

/**
 * The handle of the free talk's player. Through it, other components of the free talk can silence the
 * player.
 */
export const audioSequenceRef = createRef<AudioSequenceHandle>();

interface Props {
  ref?: Ref<AudioSequenceHandle>;
  /**
   * The addresses to play. A change starts the sequence over, but a new array with the same addresses
   * changes nothing.
   */
  audioData?: readonly Address[];
  /** A change starts the sequence over. */
  extraData?: unknown;
  /** Called with the index of the current entry, or with -1 when there is none. */
  onChangeIndex?: (index: number) => void;
  /** Called when the last entry has ended or was skipped, but not when `onPaused` has ended the sequence. */
  onEnd?: () => void;
  /** Called when an entry is skipped. `text` is set only if the entry didn't start in time. */
  onError?: (text?: string) => void;
  /**
   * Set by free talks. `onEnd` is then also called when the last of several entries begins, so that the
   * learner can already answer.
   */
  fromZenna?: boolean;
}

/** Plays sounds one after another. Shows nothing. */
export function GlobalAudioSequencePlayer({
  ref,
  audioData = [],
  extraData,
  onChangeIndex,
  onEnd,
  onError,
  fromZenna = false,
}: Props) {
  const [state, send] = useReducer(audioSequence, SILENCE);
  const { entries, index, turn, source, isPaused, ended, due } = state;

  // Leaving the screen ends a sequence for good. A sequence that the parent sets while the learner is away
  // starts when they return.
  const isFocused = useIsFocused();
  const isInterrupted = useAppState() === 'inactive';
  const isListening = useIsListening();
  useDueEvent(isFocused && !isInterrupted && !isListening ? due : undefined, send);
  useEffect(() => {
    if (!isFocused) send({ type: 'pause' });
  }, [isFocused]);

  const content = JSON.stringify(audioData);
  const start = useEffectEvent(() => send({ type: 'start', entries: audioData }));
  useEffect(() => start(), [content, extraData]);

  const find = useEffectEvent(async () => {
    if (index >= 0) send({ type: 'found', turn, source: await getLink(entries[index]) });
  });
  useEffect(() => {
    find();
  }, [turn]);

  const tellEnd = useEffectEvent(() => {
    if (!ended) return;
    const { address, how } = ended;
    if (how === 'failed') onError?.();
    if (how === 'tooLate' && address) {
      trackingError({ error_type: 'bot_audio_fail', link: address });
      onError?.("Can't play audio");
    }
    const isLast = index === entries.length - 1;
    if (index < 0 || (fromZenna && isLast)) onEnd?.();
  });
  useEffect(() => tellEnd(), [ended]);

  const tellIndex = useEffectEvent(() => onChangeIndex?.(index));
  useEffect(() => {
    tellIndex();
  }, [index]);

  useImperativeHandle(ref, () => ({ onPaused: () => send({ type: 'stop' }) }));

  if (!source) return null;
  return (
    <TrackedAudioPlayer
      playInBackground
      endsWhenCutOff
      key={turn}
      source={{ uri: source }}
      volume={VOLUME}
      paused={isPaused || !isFocused}
      onProgress={() => send({ type: 'progress' })}
      onPlaybackRefused={() => send({ type: 'refusal' })}
      onError={() => send({ type: 'end', turn, how: 'failed' })}
      onEnd={() => send({ type: 'end', turn, how: 'played' })}
    />
  );
}
