import type { LevelTestTabProps } from '../records';

/** What the widgets of the stage test are told of their test. */
export const wayOn = ({ data, isComplete, onSubmit }: LevelTestTabProps) => ({
  isFinish: isComplete,
  async saveData({ score }: { score: number }) {
    onSubmit({ question_id: data.question_id, type: data.type, scored: score });
    return true;
  },
  // The test moves by itself, and only forward.
  onNextQuestion() {},
  onBackQuestion() {},
});
