import { useSelector } from 'react-redux';

import { goBack } from '#/services/navigation';
import type { RootState } from '#/store/state';

export function useGoRetentionFlow(fallback: () => void = goBack) {
  const isOn = useSelector(({ level }: RootState) => level.retention_ab_type === 'B');
  return {
    isRetentionFlow: () => isOn,
    goToRetentionFlow: (onNext?: () => void) => (onNext ?? fallback)(),
  };
}

export function useLearningChoiceFlow() {
  const isLearningChoiceFlow = useSelector(
    ({ level }: RootState) => level.learning_by_choice_ab_type === 'B',
  );
  return { isLearningChoiceFlow };
}
