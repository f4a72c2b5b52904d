import { useRef, useState } from 'react';
import { useDispatch } from 'react-redux';

import { resetCount } from '#/components/steps/counters';
import type { GlobalReportHandle } from '#/features/feedback/reports-and-surveys/GlobalReport';
import { useLessonContent } from '#/features/lessons/lesson-base/lesson-content';
import { useLessonRun } from '#/features/lessons/lesson-base/lesson-run';
import { LessonFrame } from '#/features/lessons/lesson-base/LessonFrame';
import { useLongestRun } from '#/features/lessons/lesson-base/longest-run';
import { usePrefetch } from '#/features/lessons/lesson-base/prefetch';
import {
  indexUpLearWord,
  indexUpStepLearnWord,
  type LearnWordIndex,
} from '#/utils/word-lesson-order';

import type { LearnExercise, LearnStepData } from '../exercise';
import { requestDataLearnWord, updatePracticeTyping } from '../requests';
import type { LearnWordParams } from '../route-params';
import { TabSkipWord } from '../steps/skip/TabSkipWord';
import { ButtonChangeStatus } from './ButtonChangeStatus';
import { wordStep } from './dispatch';
import { ExerciseStep } from './ExerciseStep';
import { handleFinish, lessonRequest, reportFeature, requestReview } from './mission';
import { useWordStop } from './word-stop';
import {
  isShowChangeStatus,
  otherMode,
  placeOf,
  shapeWordLesson,
  SPEAKING,
  variantFor,
  variantsAt,
  type AnswerMode,
} from './word-walk';

/**
 * The index of the second pass through a word, which has harder exercises. This pass resets the count of
 * right answers after which the app offers to skip a word.
 */
const SECOND_PASS = 1;

/** Plays a lesson word by word. The learner answers by voice or by touch, and can switch between the two. */
export function WordPlayer(params: LearnWordParams) {
  const dispatch = useDispatch();
  const run = useLessonRun();
  const { lesson, isLoading, isFailed, handleInitData } = useLessonContent(
    params.isPractice ? requestReview : requestDataLearnWord,
    { ...lessonRequest(params), api_version: 'v3' },
    shapeWordLesson,
  );
  const [reached, setReached] = useState<LearnWordIndex>();
  const [chosenMode, setChosenMode] = useState<AnswerMode>();
  const [skipOffer, setSkipOffer] = useState<{ data?: LearnStepData }>();
  const { totalCorrect, noteRun } = useLongestRun();
  const numberCorrect = useRef(0);
  const reportRef = useRef<GlobalReportHandle>(null);
  const { handleStop, survey } = useWordStop(params, run);

  const { groups = [], length = 0, turnPlay } = lesson ?? {};
  const cursor = reached ?? lesson?.first;
  const mode = chosenMode ?? lesson?.mode ?? SPEAKING;
  const variants = cursor && variantsAt(groups, cursor);
  const exercise = variantFor(variants, mode);
  const canChangeMode = !skipOffer && isShowChangeStatus(variants, mode);

  const coming = variantFor(variantsAt(groups, indexUpLearWord(groups, cursor)), mode);
  usePrefetch([coming?.data?.thumbnail, coming?.data?.image]);

  const handleNextStep = (isJump: boolean) =>
    run.endStep(() => {
      setSkipOffer(undefined);
      const maxComboCorrect = noteRun();
      const next = (isJump ? indexUpStepLearnWord : indexUpLearWord)(groups, cursor);
      if (variantsAt(groups, next)) {
        if (next.step === SECOND_PASS) resetCount(numberCorrect);
        setReached(next);
      } else {
        const word = exercise?.data?.word;
        run.end(() => handleFinish(params, { turnPlay, maxComboCorrect, word }));
      }
    });

  const handleShowSkip = (data?: LearnStepData) => run.endStep(() => setSkipOffer({ data }));

  function handleChangeStatus() {
    dispatch(updatePracticeTyping({}));
    setChosenMode((chosen) => otherMode(chosen ?? mode));
  }

  const stepOf = (shown?: LearnExercise) =>
    shown && (
      <ExerciseStep
        exercise={shown}
        choose={wordStep}
        params={params}
        turnPlay={turnPlay}
        totalCorrect={totalCorrect}
        numberCorrect={numberCorrect}
        reportRef={reportRef}
        handleShowSkip={handleShowSkip}
        onNext={() => handleNextStep(false)}
      />
    );

  return (
    <>
      <LessonFrame
        run={run}
        progress={{ place: cursor ? placeOf(groups, cursor) : 1, length }}
        isLoading={isLoading}
        isFailed={isFailed}
        onReload={handleInitData}
        onSkip={() => handleNextStep(false)}
        onPass={canChangeMode ? undefined : () => handleNextStep(false)}
        onTouch={canChangeMode ? handleChangeStatus : undefined}
        onStop={handleStop}
        reportRef={reportRef}
        report={{
          feature: reportFeature(params, exercise),
          screenName: exercise?.type ?? '',
          step: cursor,
          customAddonText: { data: exercise },
        }}
        headerControl={
          canChangeMode && (
            <ButtonChangeStatus
              isTyping={mode.current_learn_mode !== 'SPEAKING'}
              onPress={handleChangeStatus}
            />
          )
        }
        coming={stepOf(coming)}
      >
        {skipOffer ? (
          <TabSkipWord
            data={skipOffer.data}
            handleNextStep={(_, isSkipMove, isJump) => handleNextStep(isSkipMove && isJump)}
          />
        ) : (
          stepOf(exercise)
        )}
      </LessonFrame>
      {survey}
    </>
  );
}
