/*
 * Walks through a lesson's turns one at a time, from loading to the final report. The reply is
 * shaped into turns, and `index` picks the one on screen. When a step ends, its fun fact is shown
 * if it has one; closing the card, or having no fact, moves to the next turn, and after the last
 * turn the lesson finishes. `LessonFrame` draws the surroundings and also receives the coming
 * step.
 */
import { useRef, useState } from 'react';

import {
  GlobalModalFunFact,
  type GlobalModalFunFactHandle,
} from '#/components/modals/GlobalModalFunFact';
import { REPORT_FEATURE } from '#/constants/tracking';
import type { GlobalReportHandle } from '#/features/feedback/GlobalReport';
import { requestDataLearning } from '#/features/learn-feed/learning/actions';
import { useLessonContent } from '#/features/lessons/lesson-content';
import { useLessonRun } from '#/features/lessons/lesson-run';
import { LessonFrame } from '#/features/lessons/LessonFrame';
import { useLongestRun } from '#/features/lessons/longest-run';
import { usePrefetch } from '#/features/lessons/prefetch';
import { useStopLesson } from '#/features/lessons/stop-lesson';

import type { LearnExercise } from '../exercise';
import type { LearnWordParams } from '../route-params';
import { phraseStep } from './dispatch';
import { ExerciseStep } from './ExerciseStep';
import { handleFinish, isPhraseLesson, learnedIn, lessonRequest, requestReview } from './mission';
import { shapePhraseLesson, type SentLesson } from './phrase-walk';

/** Plays a lesson in the server's order, with a fun fact now and then. */
export function PhrasePlayer({ params }: { params: LearnWordParams }) {
  const run = useLessonRun();
  const stop = useStopLesson(run);
  // Practice and learning differ in the request they send; both replies go through the same
  // shaping.
  const { lesson, isLoading, isFailed, handleInitData } = useLessonContent(
    params.isPractice ? requestReview : requestDataLearning,
    lessonRequest(params),
    (reply: SentLesson) => shapePhraseLesson(reply, learnedIn(params)),
  );
  const [index, setIndex] = useState(0);
  const [isFunFactUp, setFunFactUp] = useState(false);
  const { totalCorrect, noteRun } = useLongestRun();
  const reportRef = useRef<GlobalReportHandle>(null);
  const funFactCard = useRef<GlobalModalFunFactHandle>(null);

  // Before the lesson arrives the defaults give no turns and no exercise, so `stepOf` draws
  // nothing.
  const { turns = [], turnPlay } = lesson ?? {};
  const { exercise, cursor, funFact } = turns[index] ?? {};
  const { length } = turns;

  const coming = turns[index + 1]?.exercise;
  // Fetches the pictures needed next: those of this turn's fun fact and of the following exercise.
  usePrefetch([funFact?.image, coming?.data?.thumbnail, coming?.data?.image]);

  // Leaves the current turn, whether it was finished, skipped or followed by a fun fact. With
  // three turns, indexes 0 and 1 advance; at index 2 the sum 3 is not below 3, so the run ends.
  function handleNextIndex() {
    setFunFactUp(false);
    const maxComboCorrect = noteRun();
    const word = exercise?.data?.word;
    if (index + 1 < length) setIndex(index + 1);
    else run.end(() => handleFinish(params, { turnPlay, maxComboCorrect, word }));
  }

  // The flag takes the exercise off the screen and moves the progress on while the card is up.
  function showFunFact() {
    funFactCard.current?.handleShow(funFact?.title, funFact?.content, funFact?.image);
    setFunFactUp(true);
  }

  // Builds both the visible step and the coming one, so the two are set up alike. `onNext` looks
  // at the fun fact of the current turn.
  const stepOf = (shown?: LearnExercise) =>
    shown && (
      <ExerciseStep
        exercise={shown}
        choose={phraseStep}
        params={params}
        turnPlay={turnPlay}
        totalCorrect={totalCorrect}
        reportRef={reportRef}
        onNext={() => run.endStep(funFact ? showFunFact : handleNextIndex)}
      />
    );

  // With five turns, index 2 shows place 3, or 4 while its fun fact is up; at index 4 the cap
  // keeps it at 5. A turn with a fun fact passes no coming step, because the card stands in
  // between. Skipping goes straight to the next turn, past the fun fact.
  return (
    <>
      <LessonFrame
        run={run}
        progress={{ place: Math.min(index + (isFunFactUp ? 2 : 1), length), length }}
        isLoading={isLoading}
        isFailed={isFailed}
        onReload={handleInitData}
        onSkip={() => run.endStep(handleNextIndex)}
        onStop={() => stop()}
        reportRef={reportRef}
        report={{
          feature: isPhraseLesson(params)
            ? REPORT_FEATURE.learn_feed_hoc_cum
            : REPORT_FEATURE.learn_feed_hoc_tu,
          screenName: exercise?.type ?? '',
          step: cursor,
        }}
        coming={!funFact && stepOf(coming)}
      >
        {!isFunFactUp && stepOf(exercise)}
      </LessonFrame>
      <GlobalModalFunFact ref={funFactCard} handleStop={() => run.endStep(handleNextIndex)} />
    </>
  );
}
