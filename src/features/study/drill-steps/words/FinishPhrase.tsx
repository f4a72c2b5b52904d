import { useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import { TabFinishPhrase } from '#/features/lessons/word-lessons/steps/guessing/TabFinishPhrase';
import { NextQuestion } from '#/features/study/study-lessons/NextQuestion';

import type { DrillProps } from './word-drill';

interface GuessingSentenceWord {
  /** The sentence, with underscores in place of the missing word. */
  hide_sentence?: string;
}

/** The learner types the missing word of a sentence. */
export function FinishPhrase({ data: { data }, onNext }: DrillProps<GuessingSentenceWord>) {
  useEndStudyView('finish_phrase');

  if (!data.word) return <NextQuestion onNext={onNext} />;
  return (
    <TabFinishPhrase
      data={{ ...data, question: data.hide_sentence }}
      endsByItself
      onNext={onNext}
    />
  );
}
