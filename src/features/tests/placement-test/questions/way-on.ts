import type { LevelTestTabProps } from '../records';

/**
 * Converts the props of a placement test question into the `step` prop of the stage test's widgets. Both
 * tests show their questions with these widgets.
 */
export const wayOn = ({ data, isComplete, onSubmit }: LevelTestTabProps) => ({
  isFinish: isComplete,
  async saveData({ score }: { score: number }) {
    onSubmit({ question_id: data.question_id, type: data.type, scored: score });
    return true;
  },
  // Both callbacks do nothing, because the test moves on by itself after each answer, and never goes back.
  onNextQuestion() {},
  onBackQuestion() {},
});
