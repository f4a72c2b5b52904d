import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { Sounds, type SoundFile } from '#/assets/sounds';
import { VOLUME_RIGHT_WRONG } from '#/constants/media';
import { useTimers } from '#/hooks/timers';
import { playSound, type PlayingSound } from '#/platform/playback/sound';

import { everyPosition, firstHints, withMoreHints } from './hints';
import { isSpelledRight } from './spelling';

/** After so many wrong tries the word is revealed. */
export const TRIES = 3;
/** A wrong try stays long enough to be read, and the last one until the word takes its place. */
const RETRY_AFTER = 2000;
const REVEAL_AFTER = 1000;
/** For hosts: the breath between `handleAudio` and the recording that they play. */
export const AUDIO_AFTER_SOUND = 300;

type Verdict = 'right' | 'wrong';

interface Try {
  isRight: boolean;
  /** Wrong tries so far, this one included. */
  wrongCount: number;
}

export interface JudgingProps {
  /** The characters that the host has collected. */
  inputArray?: readonly string[];
  /** Each change to true has them judged. */
  isShowResult?: boolean;
  /** Some letters show from the start, and all of them after the second wrong try. */
  isRandomInit?: boolean;
  /** All letters show after the second wrong try, also without `isRandomInit`. */
  isGuideFull?: boolean;
  /** How many characters to collect before asking for a judgement; 0 once the word is revealed. */
  handleInit?: (count: number) => void;
  /** The host empties its characters, and takes input again unless it is to stay locked. */
  handleClearData?: (keepLocked?: boolean) => void;
  /**
   * `(true)` for a right try, `(false, n)` for wrong try n, and `(true, 3)` for the reveal that
   * follows the third. The host locks its input at every call.
   */
  handleSubmit?: (isRight: boolean, wrongCount?: number) => void;
  /** The sound of a right try, or of the last wrong one, has ended. */
  handleAudio?: () => void;
}

/** Judges the tries at a word, and gives more of it away after each wrong one. */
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

  // While drawing, so that the last letter comes in the verdict's colour.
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

  // In one go: were the host's new count and its empty list drawn apart, it would ask once more.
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
