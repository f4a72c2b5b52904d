import { useRef, useState } from 'react';
import { useDispatch } from 'react-redux';

import { countUp, resetCount } from '#/components/steps/counters';
import { useStepExit } from '#/components/steps/step-exit';
import { LEARN_TYPE } from '#/constants/server-codes';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { useOnPass } from '#/features/lessons/lesson-base/on-pass';
import { submitSpeakNewWord } from '#/features/lessons/lesson-base/requests';
import type { SpeechCheckResult } from '#/media/speech/types';
import { useVoices } from '#/media/use-voices';
import { GlobalVariable } from '#/services/global-variable';
import { trackingScreen } from '#/services/tracking';

import type { StepProps } from '../../exercise';
import { useSavePractice } from '../save-practice';
import { afterSpoken, afterTyped, NO_TRIES, type Outcome, type Typed } from './tries';

export type SpeakStepProps = StepProps<
  | 'level'
  | 'turnPlay'
  | 'typeWord'
  | 'numberCorrect'
  | 'totalCorrect'
  | 'handleShowSkip'
  | 'isRelearn'
  | 'isPractice'
  | 'reportRef'
>;

/**
 * After this many exercises that were right, or nearly, at the first try, the lesson offers to skip the
 * word.
 */
const SKIP_AFTER = 3;
/** How the step ends, in milliseconds. The next exercise appears while this one still fades out. */
const EXIT = { fade: 600, handOverAfter: 350 };
/** How long the last typed try stays, in milliseconds. Its toast stays as long. */
const TYPED_STAY = 2000;

/**
 * Returns a function that reports the word as learned. Further calls do nothing, unless the request has
 * failed. No word is reported in a practice exercise.
 */
function usePostWord({ data, level, turnPlay, typeWord, isPractice }: SpeakStepProps) {
  const dispatch = useDispatch();
  const isPosted = useRef(false);

  function post() {
    if (isPractice || isPosted.current) return;
    isPosted.current = true;
    // Without a `typeWord`, the lesson teaches words.
    const isPhrase = typeWord === LEARN_TYPE.HOC_CUM || typeWord === LEARN_TYPE.ON_CUM;
    dispatch(
      submitSpeakNewWord({
        data: {
          word_id: data?.word_id,
          level_mission_user_id: level || 1,
          device_id: GlobalVariable.deviceId,
          turn_play: turnPlay || 1,
          type_learn: isPhrase ? 'PHRASE' : 'WORD',
        },
        // Lets the next try at the word report it again.
        onFail: () => void (isPosted.current = false),
      }),
    );
  }
  useOnPass(post);
  return post;
}

/** Keeps the state that the speaking form and the typing form share, and handles the learner's tries. */
export function useSpeakStep(props: SpeakStepProps) {
  const { data, onNext, numberCorrect, totalCorrect, handleShowSkip, isRelearn, reportRef } = props;
  const [tries, setTries] = useState(NO_TRIES);
  const voices = useVoices();
  const postWord = usePostWord(props);
  const savePractice = useSavePractice(
    { ...props, levelMissionId: props.level, type: props.typeWord },
    tries.isKnown,
  );

  const { leave, isLeaving, fading } = useStepExit(() => {
    const seemsKnown = (numberCorrect?.current ?? 0) >= SKIP_AFTER;
    if (seemsKnown && handleShowSkip && GlobalVariable.accessToken && !isRelearn) {
      resetCount(numberCorrect);
      handleShowSkip(data);
      trackingScreen(SCREEN_TRACKING.SKIP_WORD);
    } else {
      onNext?.();
    }
  });

  function take(outcome: Outcome) {
    setTries(outcome.tries);
    if (outcome.countsForSkip) countUp(numberCorrect);
    if (outcome.countsForRun) countUp(totalCorrect);
    else resetCount(totalCorrect);
    return outcome.notice;
  }

  return {
    tries,
    voices,
    isLeaving,
    fading,

    /**
     * Takes a scored recording and plays it back. `onHeard` is called when it has ended, or at once if it
     * can't be played.
     */
    takeSpoken(result: SpeechCheckResult, onHeard?: () => void) {
      if (isLeaving) return undefined;
      reportRef?.current?.handleSetDataFromOutside({ user_audio: result.audio_url });
      voices.playByItself(result.audio_url, onHeard);
      const outcome = afterSpoken(tries, result);
      if (outcome.tries.isDone) postWord();
      return take(outcome);
    },

    takeTyped(typed: Typed) {
      // Plays the word before the check below, because the step may already be ending when the word is
      // revealed.
      if (typed !== 'wrong') voices.playByItself(data?.audio);
      if (isLeaving) return undefined;
      const outcome = afterTyped(tries, typed);
      if (outcome.isLast && leave({ ...EXIT, wait: TYPED_STAY })) {
        // The result is saved at once, because the learner may stop the lesson while the verdict still
        // shows.
        postWord();
        savePractice(outcome.tries.isKnown);
      }
      return take(outcome);
    },

    handleNext() {
      if (leave(EXIT)) savePractice(tries.isKnown);
    },
  };
}

export type SpeakStep = ReturnType<typeof useSpeakStep>;
