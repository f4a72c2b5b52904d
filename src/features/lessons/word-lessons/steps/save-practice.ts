import { useRef } from 'react';
import { useDispatch } from 'react-redux';

import { useOnPass } from '#/features/lessons/lesson-base/on-pass';

import type { LearnStepProps } from '../exercise';
import { saveResultPracticeWord } from '../requests';

type Practice = Pick<
  LearnStepProps,
  'data' | 'isPractice' | 'levelMissionId' | 'turnPlay' | 'type'
>;

/**
 * Returns a function that saves whether the learner knew a practised word. Without `isPractice`, it does
 * nothing. If the learner skips the step because they can't be heard, this saves `isKnown`: whether they have
 * already got the word right.
 */
export function useSavePractice(
  { data, isPractice, levelMissionId, turnPlay, type }: Practice,
  isKnown = false,
) {
  const dispatch = useDispatch();
  const isSaved = useRef(false);

  function save(isCorrect: boolean) {
    if (!isPractice) return;
    isSaved.current = true;
    const result = {
      word_id: data?.word_id,
      score: 0,
      level_mission_user_id: levelMissionId || 1,
      turn_play: turnPlay,
      type_learn: type,
      is_correct_answer: isCorrect,
    };
    // A word may have several exercises with equal results, and each of them counts.
    dispatch(saveResultPracticeWord({ data: result, thing: Math.random() }));
  }
  useOnPass(() => {
    if (!isSaved.current) save(isKnown);
  });
  return save;
}
