/*
 * Turns a listening record into choice cards and passes them to `ListenAndChoose`, which runs the
 * exercise and calls `toNextModule` when the learner moves on. Answers that `hasFace` rejects are
 * dropped first, and if `canBeDecided` turns down the rest, the learner gets `NextQuestion`
 * instead.
 */
import { useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import { hasFace, type Card } from '#/features/lessons/word-lessons/steps/choices/cards';
import { canBeDecided } from '#/features/lessons/word-lessons/steps/choices/tries';
import { NextQuestion } from '#/features/study/study-lessons/NextQuestion';
import type { StepRecord } from '#/features/study/study-lessons/records';

import { ListenAndChoose } from './ListenAndChoose';

export interface ListenQuestion {
  description?: string;
  audio?: string;
  question?: string;
  answers?: { answer?: string; is_true_answer?: boolean }[];
}

interface Props {
  data: StepRecord<ListenQuestion>;
  toNextModule?: () => void;
}

/**
 * Serves both the check and the exercise, so a question is judged by the limit it is played with.
 */
const TRIES = 2;

/** A question about a recording. The learner has two tries. */
export function Listen2Tab({ data: { data }, toNextModule }: Props) {
  useEndStudyView('listen_2');
  const { answers = [], ...question } = data;
  const cards = answers
    .map(({ answer, is_true_answer }): Card => ({ title: answer, isCorrect: !!is_true_answer }))
    .filter(hasFace);

  if (!canBeDecided(cards, TRIES)) return <NextQuestion onNext={toNextModule} />;
  return <ListenAndChoose {...question} cards={cards} limit={TRIES} onNext={toNextModule} />;
}
