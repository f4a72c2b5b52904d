import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { Sounds, type SoundFile } from '#/assets/sounds';
import { VOLUME_RIGHT_WRONG } from '#/constants/media';
import { useTimers } from '#/hooks/timers';
import { playSound, type PlayingSound } from '#/platform/playback/sound';

import { everyPosition, firstHints, withMoreHints } from './hints';
import { isSpelledRight } from './spelling';

/** The number of wrong tries after which the word is revealed. */
export const TRIES = 3;
/** How long a wrong try stays, in milliseconds, before the learner can try again or the word is revealed. */
const RETRY_AFTER = 2000;
const REVEAL_AFTER = 1000;
/**
 * How long a step waits after `handleAudio` was called before it plays the word's recording, in
 * milliseconds.
 */
export const AUDIO_AFTER_SOUND = 300;

type Verdict = 'right' | 'wrong';

interface Try {
  isRight: boolean;
  /** The number of wrong tries so far, including this one. */
  wrongCount: number;
}

export interface JudgingProps {
  /** The characters of the current try, as collected by the parent component. */
  inputArray?: readonly string[];
  /** The characters are judged each time this changes to true. */
  isShowResult?: boolean;
  /** Shows some letters from the start, and all of them after the second wrong try. */
  isRandomInit?: boolean;
  /** Shows all letters after the second wrong try, even without `isRandomInit`. */
  isGuideFull?: boolean;
  /**
   * Called with the number of characters in a complete try. When the parent has collected that many, it sets
   * `isShowResult`. The number is 0 once the word has been revealed.
   */
  handleInit?: (count: number) => void;
  /**
   * Called when the parent must clear `inputArray` and accept input again. With `keepLocked`, the input must
   * stay locked.
   */
  handleClearData?: (keepLocked?: boolean) => void;
  /**
   * Called with `(true)` for a right try, with `(false, n)` for the nth wrong try, and with `(true, 3)` when
   * the word is revealed after the third. The parent must keep the input locked from each call until
   * `handleClearData`.
   */
  handleSubmit?: (isRight: boolean, wrongCount?: number) => void;
  /** Called when the sound of a right try, or of the last wrong one, has ended. */
  handleAudio?: () => void;
}

/** Judges the tries at spelling a word, and gives more hints after wrong ones. */
export function useJudging(
  word: readonly string[] | undefined,
  {
    inputArray = [],
    isShowResult = false,
    isRandomInit = true,
    isGuideFull = false,
    handleInit,
    handleClearData,
    handleSubmit,
    handleAudio,
  }: JudgingProps,
) {
  const length = word?.length ?? 0;
  const [hints, setHints] = useState(() => (isRandomInit ? firstHints(length) : []));
  const [isRevealed, setRevealed] = useState(false);
  const [lastTry, setLastTry] = useState<Try>();

  // The try is judged during the render and not in an effect, so that the last letter appears in the
  // verdict's colour.
  const [wasAsked, setWasAsked] = useState(false);
  if (wasAsked !== isShowResult) {
    setWasAsked(isShowResult);
    if (isShowResult && word) {
      const isRight = isSpelledRight(word, inputArray);
      setLastTry({ isRight, wrongCount: (lastTry?.wrongCount ?? 0) + (isRight ? 0 : 1) });
    }
  }

  const sound = useRef<PlayingSound>(undefined);
  const tellSoundEnd = useEffectEvent(() => handleAudio?.());
  const play = (file: SoundFile, onEnd?: () => void) => {
    sound.current?.stop();
    sound.current = playSound(file, { volume: VOLUME_RIGHT_WRONG, onEnd });
  };
  useEffect(() => () => sound.current?.stop(), []);

  const retry = useEffectEvent((wrongCount: number) => {
    if (wrongCount === 1) setHints(withMoreHints(hints, length));
    else if (isRandomInit || isGuideFull) setHints(everyPosition(length));
    if (wrongCount === 1 || isRandomInit || isGuideFull) handleInit?.(length);
    handleClearData?.();
  });

  // These calls must stay together, so that React renders their changes at once. If the parent rendered the
  // cleared characters before the new count, it would ask for another verdict.
  const reveal = useEffectEvent((wrongCount: number) => {
    setHints(everyPosition(length));
    setRevealed(true);
    handleInit?.(0);
    handleClearData?.(true);
    handleSubmit?.(true, wrongCount);
  });

  const after = useTimers();
  const report = useEffectEvent(({ isRight, wrongCount }: Try) => {
    if (isRight && wrongCount === TRIES) {
      handleSubmit?.(true, TRIES);
    } else if (isRight) {
      play(Sounds.right, () => tellSoundEnd());
      handleSubmit?.(true);
    } else if (wrongCount < TRIES) {
      play(Sounds.wrong);
      handleSubmit?.(false, wrongCount);
      after(RETRY_AFTER, () => retry(wrongCount));
    } else {
      if (wrongCount === TRIES) play(Sounds.wrong, () => tellSoundEnd());
      handleSubmit?.(false, wrongCount);
      after(REVEAL_AFTER, () => reveal(wrongCount));
    }
  });
  useEffect(() => {
    if (lastTry) report(lastTry);
  }, [lastTry]);

  const start = useEffectEvent(() => {
    if (word) handleInit?.(length);
  });
  useEffect(() => start(), []);

  const verdict: Verdict = isRevealed || lastTry?.isRight ? 'right' : 'wrong';
  return { hints, verdict: isShowResult ? verdict : undefined };
}
