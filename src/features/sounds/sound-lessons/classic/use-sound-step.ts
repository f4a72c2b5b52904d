import { useStepExit } from '#/components/steps/step-exit';
import type { IpaType } from '#/constants/pronunciation-codes';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import type { IpaQuestion, IpaResultPayload } from '#/features/sounds/pronunciation/course';
import { trackPress } from '#/services/tracking';

import type { SoundStepProps } from './step';

interface Result {
  type_learn: IpaType;
  score: number;
  /** Where one step saves several results, only one of them can be the part's last. */
  isLast?: boolean;
  longestRun?: number;
}

/** The question that a step is about; a pair has two. */
export const questionOf = ({ data }: SoundStepProps, place = 0): IpaQuestion => data[place] ?? {};

/** What is saved of a question. */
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

/** How a step of a sound's lesson saves its results, and how it ends. */
export function useSoundStep(step: SoundStepProps, part: IpaType, options?: { fadeIn: number }) {
  const { idIpa, onSave, onNext } = step;

  function finish() {
    trackPress(SCREEN_TRACKING.FINISH_IPA_SCREEN, `finish_${part}`, idIpa);
    onNext();
  }
  const { leave, isLeaving, fading } = useStepExit(finish, options);

  return {
    leave,
    /** For a step with a way of its own to leave. */
    finish,
    /** Nothing takes a press any more. */
    fading: [fading, isLeaving && UNTOUCHABLE],

    save(question: IpaQuestion, result: Result) {
      const isLast = result.isLast ?? step.isLastQuestion;
      onSave(resultOf(step, question, { ...result, isLast }));
    },
  };
}

const UNTOUCHABLE = { pointerEvents: 'none' } as const;
