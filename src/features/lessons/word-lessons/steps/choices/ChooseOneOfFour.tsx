import { useRef, type ReactNode } from 'react';

import { reactionTo } from '#/components/steps/reactions';
import { useStepExit } from '#/components/steps/step-exit';
import { StepFrame } from '#/components/steps/StepFrame';
import type { GlobalSmallToastHandle } from '#/components/toasts/GlobalSmallToast';

import type { LearnStepProps } from '../../exercise';
import { AnswerGrid } from './AnswerGrid';
import type { Card } from './cards';
import { useTries } from './tries';

/** How long the right card can be read before the step fades out, in milliseconds. */
const RESULT_STAYS = 1300;

interface Props extends Pick<
  LearnStepProps,
  'onNext' | 'isLoading' | 'numberCorrect' | 'totalCorrect'
> {
  /** The question. */
  children: ReactNode;
  cards: readonly Card[];
  isReverseTitle?: boolean;
  /** Called when the learner has found the right card, or it has been revealed. */
  onDecided?: () => void;
}

/**
 * A question with four answer cards. The learner chooses until the answer is right, or until only the right
 * card is left.
 */
export function ChooseOneOfFour({
  children,
  onNext,
  numberCorrect,
  totalCorrect,
  onDecided,
  ...grid
}: Props) {
  const toast = useRef<GlobalSmallToastHandle>(null);
  const tries = useTries({ numberCorrect, totalCorrect });
  const { leave, fading } = useStepExit(onNext);

  function handlePressAnswer({ isCorrect }: Card) {
    const standing = tries.count(isCorrect);
    if (!standing) return;
    const { text, icon } = reactionTo(isCorrect, standing.isDecided);
    toast.current?.handleShow(text, icon);
    if (!standing.isDecided) return;
    onDecided?.();
    leave({ wait: RESULT_STAYS });
  }

  return (
    <StepFrame
      fading={fading}
      footer={<AnswerGrid {...grid} toast={toast} tries={tries} onChoose={handlePressAnswer} />}
    >
      {children}
    </StepFrame>
  );
}
