import { useLessonRun } from '#/features/lessons/lesson-base/lesson-run';

import type { LearnWordParams } from '../route-params';
import { reviewStep } from './dispatch';
import { SkipWord } from './SkipWord';
import { TurnPlayer } from './TurnPlayer';
import { useWordStop } from './word-stop';

const REVIEW: LearnWordParams = { isPractice: true };

/** Plays a review of the words and phrases that are due. */
export function ReviewPlayer() {
  const run = useLessonRun();
  const { handleStop } = useWordStop(REVIEW, run);

  return (
    <TurnPlayer
      params={REVIEW}
      run={run}
      choose={reviewStep}
      onStop={handleStop}
      Control={SkipWord}
    />
  );
}
