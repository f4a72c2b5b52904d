import { useRef, useState, type ComponentType } from 'react';

import {
  GlobalModalFunFact,
  type GlobalModalFunFactHandle,
} from '#/components/modals/GlobalModalFunFact';
import type { GlobalReportHandle } from '#/features/feedback/reports-and-surveys/GlobalReport';
import { useLessonContent } from '#/features/lessons/lesson-base/lesson-content';
import type { LessonRun } from '#/features/lessons/lesson-base/lesson-run';
import { LessonFrame } from '#/features/lessons/lesson-base/LessonFrame';
import { useLongestRun } from '#/features/lessons/lesson-base/longest-run';
import { usePrefetch } from '#/features/lessons/lesson-base/prefetch';

import type { LearnExercise } from '../exercise';
import { requestDataLearning } from '../requests';
import type { LearnWordParams } from '../route-params';
import type { phraseStep } from './dispatch';
import { ExerciseStep } from './ExerciseStep';
import { handleFinish, learnedIn, lessonRequest, reportFeature, requestReview } from './mission';
import { nextGroup, shapePhraseLesson, type SentLesson } from './phrase-walk';

/**
 * The props of the header's control, such as `SkipWord`. `onNext` and `onNextWord` leave the current
 * exercise. If it has already ended, they do nothing and return false.
 */
export interface ShownTurn {
  exercise?: LearnExercise;
  turnPlay?: number;
  run: LessonRun;
  /** Whether the learner has recorded anything since the start of the lesson or the last `forgetSpoken`. */
  hasSpoken: boolean;
  forgetSpoken: () => void;
  onNext: () => boolean;
  /** Skips the remaining exercises of the word. */
  onNextWord: () => boolean;
}

interface Props {
  params: LearnWordParams;
  run: LessonRun;
  /** Chooses the step for a type of exercise. */
  choose: typeof phraseStep;
  onStop: () => void;
  /** A control for the header. */
  Control?: ComponentType<ShownTurn>;
}

/** Plays the exercises of a phrase lesson or a review one after another, with a fun fact now and then. */
export function TurnPlayer({ params, run, choose, onStop, Control }: Props) {
  const { lesson, isLoading, isFailed, handleInitData } = useLessonContent(
    params.isPractice ? requestReview : requestDataLearning,
    lessonRequest(params),
    (reply: SentLesson) => shapePhraseLesson(reply, learnedIn(params)),
  );
  const [index, setIndex] = useState(0);
  const [hasSpoken, setSpoken] = useState(false);
  const [isFunFactUp, setFunFactUp] = useState(false);
  const { totalCorrect, noteRun } = useLongestRun();
  const reportRef = useRef<GlobalReportHandle>(null);
  const funFactCard = useRef<GlobalModalFunFactHandle>(null);

  const { turns = [], turnPlay } = lesson ?? {};
  const { exercise, cursor, funFact } = turns[index] ?? {};
  const { length } = turns;

  const coming = turns[index + 1]?.exercise;
  usePrefetch([funFact?.image, coming?.data?.thumbnail, coming?.data?.image]);

  function goTo(next: number) {
    setFunFactUp(false);
    const maxComboCorrect = noteRun();
    const word = exercise?.data?.word;
    if (next < length) setIndex(next);
    else run.end(() => handleFinish(params, { turnPlay, maxComboCorrect, word }));
  }
  const handleNextIndex = () => goTo(index + 1);

  function showFunFact() {
    funFactCard.current?.handleShow(funFact?.title, funFact?.content, funFact?.image);
    setFunFactUp(true);
  }

  const onNext = () => run.endStep(funFact ? showFunFact : handleNextIndex);
  const onNextWord = () => run.endStep(() => goTo(nextGroup(turns, index)));

  const stepOf = (shown?: LearnExercise) =>
    shown && (
      <ExerciseStep
        exercise={shown}
        choose={choose}
        params={params}
        turnPlay={turnPlay}
        totalCorrect={totalCorrect}
        reportRef={reportRef}
        finishTurn={() => setSpoken(true)}
        onNext={onNext}
      />
    );

  return (
    <>
      <LessonFrame
        run={run}
        progress={{ place: Math.min(index + (isFunFactUp ? 2 : 1), length), length }}
        isLoading={isLoading}
        isFailed={isFailed}
        onReload={handleInitData}
        onSkip={() => run.endStep(handleNextIndex)}
        onPass={onNext}
        onStop={onStop}
        reportRef={reportRef}
        report={{
          feature: reportFeature(params, exercise),
          screenName: exercise?.type ?? '',
          step: cursor,
        }}
        headerControl={
          Control && (
            <Control
              exercise={exercise}
              turnPlay={turnPlay}
              run={run}
              hasSpoken={hasSpoken}
              forgetSpoken={() => setSpoken(false)}
              onNext={onNext}
              onNextWord={onNextWord}
            />
          )
        }
        coming={!funFact && stepOf(coming)}
      >
        {!isFunFactUp && stepOf(exercise)}
      </LessonFrame>
      <GlobalModalFunFact ref={funFactCard} handleStop={() => run.endStep(handleNextIndex)} />
    </>
  );
}
