interface Ending {
  fromLearningChoice: boolean;
  isLearningChoiceFlow: boolean;
  isRetentionFlow: boolean;
}

/** What follows the last step: the first that fits. */
export function wayFromLesson({
  fromLearningChoice,
  isLearningChoiceFlow,
  isRetentionFlow,
}: Ending) {
  if (fromLearningChoice && isLearningChoiceFlow) return 'plan';
  return isRetentionFlow ? 'return flow' : 'result';
}
