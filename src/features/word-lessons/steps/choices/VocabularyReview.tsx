/*
 * Renders one button that calls `onNext` if the caller gave it.
 */
import { GlobalButton } from '#/components/GlobalButton';

import type { LearnStepData, StepProps } from '../../exercise';

/**
 * `data` is omitted before being declared anew, because a plain intersection would demand both
 * shapes at once.
 */
export type VocabularyReviewProps = Omit<
  StepProps<
    | 'isLoading'
    | 'turnPlay'
    | 'levelMissionId'
    | 'type'
    | 'isTyping'
    | 'isChooseFull'
    | 'isSubmit'
    | 'isPractice'
    | 'isShowIconPractice'
    | 'totalCorrect'
  >,
  'data'
> & {
  /** The whole exercise, or any record that holds its content. */
  data?: { data?: LearnStepData };
};

export const VocabularyReview = (props: VocabularyReviewProps) => (
  <GlobalButton isLinear text="VocabularyReview" onPress={() => props.onNext?.()} />
);
