import { useDispatch } from 'react-redux';

import type { LearnStepProps } from '../exercise';
import { saveResultPracticeWord } from '../requests';

type Practice = Pick<
  LearnStepProps,
  'data' | 'isPractice' | 'levelMissionId' | 'turnPlay' | 'type'
>;

/**
 * Returns a function that saves whether the learner knew a practised word. Without `isPractice`, it does
 * nothing.
 */
export function useSavePractice({ data, isPractice, levelMissionId, turnPlay, type }: Practice) {
  const dispatch = useDispatch();

  return (isCorrect: boolean) => {
    if (!isPractice) return;
    const result = {
      word_id: data?.word_id,
      score: 0,
      level_mission_user_id: levelMissionId || 1,
      turn_play: turnPlay,
      type_learn: type,
      is_correct_answer: isCorrect,
    };
    dispatch(saveResultPracticeWord({ data: result }));
  };
}
