import { useStepExit } from '#/components/steps/step-exit';
import type { IpaType } from '#/constants/pronunciation-codes';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import type { IpaQuestion } from '#/features/sounds/pronunciation/course';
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

/** How a step of a sound's lesson saves its results, and how it ends. */
export function useSoundStep(step: SoundStepProps, part: IpaType, options?: { fadeIn: number }) {
  const { turnPlay, idIpa, onSave, onNext } = step;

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

    save(question: IpaQuestion, { type_learn, score, isLast, longestRun }: Result) {
      const is_last_question = isLast ?? step.isLastQuestion;
      const consecutive_correct_answers = longestRun ?? step.maxComboCorrect;
      onSave({
        score,
        course_ipa_detail_id: question.course_ipa_detail_id ?? 1,
        course_ipa_id: idIpa,
        turn_play: turnPlay,
        type_learn,
        is_last_question,
        ...(is_last_question && { consecutive_correct_answers }),
      });
    },
  };
}

const UNTOUCHABLE = { pointerEvents: 'none' } as const;
