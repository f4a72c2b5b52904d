import type { LearnStepData } from '#/features/lessons/word-lessons/exercise';
import { wordCards } from '#/features/lessons/word-lessons/steps/choices/cards';
import { canBeDecided } from '#/features/lessons/word-lessons/steps/choices/tries';
import { VocabularyReview } from '#/features/lessons/word-lessons/steps/choices/VocabularyReview';
import { NextQuestion } from '#/features/study/study-lessons/NextQuestion';

import type { DrillProps, WordOption } from './word-drill';

interface ListenVideoWord {
  video?: string;
  /** A picture that is shown if there is no video. */
  thumbnail?: string;
  /** The sentence, with underscores in place of the missing word. */
  hide_sentence?: string;
  /** Only the first four are offered. */
  answers?: WordOption[];
}

/** Milliseconds from the last choice until the step fades out: enough to hear the whole sentence. */
const RESULT_STAYS = 3000;

/** The learner watches a clip, and chooses the missing word of its sentence. */
export function ChooseAnswer({ data: { data }, onNext }: DrillProps<ListenVideoWord>) {
  const { answers = [], hide_sentence, ...question } = data;
  const [first, second, third, fourth] = answers;
  const exercise: LearnStepData = {
    ...question,
    sentence: hide_sentence,
    word_en1: first?.answer_en,
    word_vi1: first?.answer_vi,
    word_en2: second?.answer_en,
    word_vi2: second?.answer_vi,
    word_en3: third?.answer_en,
    word_vi3: third?.answer_vi,
    word_en4: fourth?.answer_en,
    word_vi4: fourth?.answer_vi,
  };

  if (!canBeDecided(wordCards(exercise))) return <NextQuestion onNext={onNext} />;
  return (
    <VocabularyReview
      data={{ data: exercise }}
      isChooseFull
      hasWrongToasts
      resultStays={RESULT_STAYS}
      interactionReason="choose_answer"
      onNext={onNext}
    />
  );
}
