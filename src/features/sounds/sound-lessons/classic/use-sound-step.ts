import { useStepExit } from '#/components/steps/step-exit';
import type { IpaType } from '#/constants/pronunciation-codes';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import type { IpaQuestion, IpaResultPayload } from '#/features/sounds/pronunciation/course';
import { trackPress } from '#/services/tracking';

import type { SoundStepProps } from './step';

interface Result {
  type_learn: IpaType;
  score: number;
  /**
   * Whether this is the last result of the lesson's current part. By default, it is true in the part's last
   * step. A step that saves several results sets it for each of them, because only one can be the last.
   */
  isLast?: boolean;
  longestRun?: number;
}

/** The question of a step. A pair has two, at the places 0 and 1. */
export const questionOf = ({ data }: SoundStepProps, place = 0): IpaQuestion => data[place] ?? {};

/** The result of a question, as it is sent to the server. */
export function resultOf(
  {
    turnPlay,
    idIpa,
    maxComboCorrect,
  }: Pick<SoundStepProps, 'turnPlay' | 'idIpa' | 'maxComboCorrect'>,
  { course_ipa_detail_id = 1 }: Pick<IpaQuestion, 'course_ipa_detail_id'>,
  { type_learn, score, isLast = false, longestRun = maxComboCorrect }: Result,
): IpaResultPayload {
  return {
    score,
    course_ipa_detail_id,
    course_ipa_id: idIpa,
    turn_play: turnPlay,
    type_learn,
    is_last_question: isLast,
    ...(isLast && { consecutive_correct_answers: longestRun }),
  };
}

/** Saves the results of a step of a sound's lesson, and ends the step. */
export function useSoundStep(step: SoundStepProps, part: IpaType, options?: { fadeIn: number }) {
  const { idIpa, onSave, onNext } = step;

  function finish() {
    trackPress(SCREEN_TRACKING.FINISH_IPA_SCREEN, `finish_${part}`, idIpa);
    onNext();
  }
  const { leave, isLeaving, fading } = useStepExit(finish, options);

  return {
    leave,
    /** Ends the step without fading it out, for steps that do this themselves. */
    finish,
    /** The style of the whole step. While it fades out, it ignores presses. */
    fading: [fading, isLeaving && UNTOUCHABLE],

    save(question: IpaQuestion, result: Result) {
      const isLast = result.isLast ?? step.isLastQuestion;
      onSave(resultOf(step, question, { ...result, isLast }));
    },
  };
}

const UNTOUCHABLE = { pointerEvents: 'none' } as const;
