import { useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import { cardOf, hasFace } from '#/features/lessons/word-lessons/steps/choices/cards';
import { TabChooseAnswer } from '#/features/lessons/word-lessons/steps/choices/TabChooseAnswer';
import { canBeDecided } from '#/features/lessons/word-lessons/steps/choices/tries';
import { NextQuestion } from '#/features/study/study-lessons/NextQuestion';

import type { DrillProps, WordOption } from './word-drill';

interface CodeSwitchingWord {
  /** A Vietnamese sentence that contains the English word. */
  sentence?: string;
  /** A picture or a video. */
  image?: string;
  answers?: (WordOption & { is_true_answer?: boolean })[];
}

/** Shows an English word in a Vietnamese sentence. The learner chooses what it means. */
export function CodeSwitchingWordTab({ data: { data }, onNext }: DrillProps<CodeSwitchingWord>) {
  useEndStudyView('code_switching_word');
  const { answers = [], image, ...question } = data;
  const cards = answers
    .map(({ answer_en: en, answer_vi: vi, is_true_answer }) =>
      cardOf({ en, vi }, !!is_true_answer, true),
    )
    .filter(hasFace);

  if (!canBeDecided(cards)) return <NextQuestion onNext={onNext} />;
  return <TabChooseAnswer data={{ ...question, thumbnail: image }} cards={cards} onNext={onNext} />;
}
