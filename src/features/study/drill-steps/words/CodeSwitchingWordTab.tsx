import { useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import { cardOf, hasFace } from '#/features/lessons/word-lessons/steps/choices/cards';
import { TabChooseAnswer } from '#/features/lessons/word-lessons/steps/choices/TabChooseAnswer';
import { canBeDecided } from '#/features/lessons/word-lessons/steps/choices/tries';
import { NextQuestion } from '#/features/study/study-lessons/NextQuestion';

import type { DrillProps, WordOption } from './word-drill';

interface CodeSwitchingWord {
  /** Vietnamese, with the English word in it. */
  sentence?: string;
  /** A picture or a video. */
  image?: string;
  answers?: (WordOption & { is_true_answer?: boolean })[];
}

/** An English word stands in a Vietnamese sentence, and the learner chooses its meaning. */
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
