import { useLessonRun } from '#/features/lessons/lesson-base/lesson-run';
import { useStopLesson } from '#/features/lessons/lesson-base/stop-lesson';

import type { LearnWordParams } from '../route-params';
import { phraseStep } from './dispatch';
import { TurnPlayer } from './TurnPlayer';

export function PhrasePlayer(params: LearnWordParams) {
  const run = useLessonRun();
  const stop = useStopLesson(run);

  return <TurnPlayer params={params} run={run} choose={phraseStep} onStop={() => stop()} />;
}
