import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';

import { SCREEN_NAME } from '#/constants/route-names';
import { REPORT_FEATURE } from '#/constants/tracking';
import { STRUCTURE } from '#/constants/word-lesson-codes';
import { useLessonContent } from '#/features/lessons/lesson-base/lesson-content';
import { useLessonRun } from '#/features/lessons/lesson-base/lesson-run';
import { LessonFrame } from '#/features/lessons/lesson-base/LessonFrame';
import { useLongestRun } from '#/features/lessons/lesson-base/longest-run';
import { usePrefetch } from '#/features/lessons/lesson-base/prefetch';
import { useStopLesson } from '#/features/lessons/lesson-base/stop-lesson';
import { goBack, replace } from '#/services/navigation';
import { reloadRoad } from '#/store/flags';
import { useRequest } from '#/store/use-request';

import { createPhrase, requestResultStruct } from '../requests';
import type { StructPhraseParams } from '../route-params';
import type { LearnedStructure, StructStep } from '../step';
import { picturesOf, shapeStructureLesson } from './structure-walk';
import { StructureStep } from './StructureStep';

/** Reloads the road when the learner swipes the lesson away, to show what has been learned so far. */
function useReloadAfterSwipe() {
  const navigation = useNavigation();
  const dispatch = useDispatch();
  useEffect(
    () =>
      navigation.addListener('beforeRemove', ({ data }) => {
        if (data.action.type === 'POP') dispatch(reloadRoad());
      }),
    [navigation, dispatch],
  );
}

/** Plays a lesson of sentence structures, and posts its result. */
export function StructurePlayer({
  level_id: askedLevel,
  level_mission_user_id,
  isRelearn,
}: Partial<StructPhraseParams>) {
  const run = useLessonRun();
  const stop = useStopLesson(run);
  const level_id = askedLevel || 1;
  const { lesson, isLoading, isFailed, handleInitData } = useLessonContent(
    createPhrase,
    { level_id, type_learn: STRUCTURE },
    shapeStructureLesson,
  );
  const [index, setIndex] = useState(0);
  /** The state of posting the result. Undefined while there are steps to play. */
  const [result, setResult] = useState<'posting' | 'failed'>();
  const [requestResult] = useRequest(requestResultStruct);
  const { totalCorrect, noteRun } = useLongestRun();

  const { turns = [], turnPlay } = lesson ?? {};
  const { record, cursor } = turns[index] ?? {};
  const coming = turns[index + 1]?.record;

  useReloadAfterSwipe();
  usePrefetch(picturesOf(coming));

  const openFinish = (data?: LearnedStructure[]) =>
    replace(SCREEN_NAME.FINISH_LEARN_STRUCT, { data, turnPlay: turnPlay ?? 0, level_id });

  function postResult() {
    setResult('posting');
    requestResult({
      data: {
        type_learn: STRUCTURE,
        level_id,
        consecutive_correct_answers: noteRun(),
        turn_play: turnPlay ?? 0,
        leaderboard_activity_learn_type: isRelearn ? 'HOC_LAI' : 'HOC_MOI',
      },
      onSuccess: (data) => run.whenFree(() => run.end(() => openFinish(data))),
      onFail: () => setResult('failed'),
    });
  }

  function handleNextStep() {
    noteRun();
    if (index + 1 < turns.length) setIndex(index + 1);
    else postResult();
  }

  const stepOf = (shown?: StructStep) =>
    shown && (
      <StructureStep
        record={shown}
        totalCorrect={totalCorrect}
        turnPlay={turnPlay}
        levelMissionUserId={level_mission_user_id}
        onNext={() => run.endStep(handleNextStep)}
      />
    );

  return (
    <LessonFrame
      run={run}
      progress={{ place: index + 1, length: turns.length }}
      isLoading={isLoading || result === 'posting'}
      isFailed={isFailed || result === 'failed'}
      onReload={result ? postResult : handleInitData}
      onSkip={() => run.endStep(handleNextStep)}
      onStop={() => stop(goBack)}
      report={{
        feature: REPORT_FEATURE.learn_feed_hoc_cau_truc,
        screenName: record?.type ?? '',
        step: cursor,
        customAddonText: record,
      }}
      coming={stepOf(coming)}
    >
      {stepOf(record)}
    </LessonFrame>
  );
}
