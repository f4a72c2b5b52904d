import type { LevelTestTabProps } from '../records';

/**
 * Converts a question's props into the `step` of the stage test's widgets, with which this test shows its
 * questions.
 */
export const wayOn = ({ data, isComplete, onSubmit }: LevelTestTabProps) => ({
  isFinish: isComplete,
  async saveData({ score }: { score: number }) {
    onSubmit({ question_id: data.question_id, type: data.type, scored: score });
    return true;
  },
  // The test moves on by itself after each answer, and never back.
  onNextQuestion() {},
  onBackQuestion() {},
});
