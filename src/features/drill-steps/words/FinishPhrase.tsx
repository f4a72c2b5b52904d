/*
 * Shows the guessing step for one word, with `hide_sentence` passed on as its `question`, or goes
 * to `NextQuestion` when there is no word.
 */
import { NextQuestion } from '#/features/study/NextQuestion';
import { useEndStudyView } from '#/features/study/study-view';
import { TabFinishPhrase } from '#/features/word-lessons/steps/guessing/TabFinishPhrase';

import type { DrillProps } from './word-drill';

interface GuessingSentenceWord {
  /** With a gap of "_". */
  hide_sentence?: string;
}

/** The learner types the missing word of a sentence. */
export function FinishPhrase({ data: { data }, onNext }: DrillProps<GuessingSentenceWord>) {
  useEndStudyView('finish_phrase');

  // Hooks must run in the same order on every render, so this return stays below the hook.
  if (!data.word) return <NextQuestion onNext={onNext} />;
  return (
    <TabFinishPhrase
      data={{ ...data, question: data.hide_sentence }}
      endsByItself
      onNext={onNext}
    />
  );
}
