import { useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import { PLACE } from '#/features/lessons/word-lessons/steps/move-to-blank/sentence';
import { TabMoveToChooseAnswer } from '#/features/lessons/word-lessons/steps/move-to-blank/TabMoveToChooseAnswer';
import { NextQuestion } from '#/features/study/study-lessons/NextQuestion';

import type { DrillProps } from './word-drill';

interface DragDropWord {
  /** The sentence. Each "_" is a place where the learner can put the word. */
  hide_sentence?: string;
  /** The sentence with the word in its right place. */
  sentence_en?: string;
  word_type?: string;
  /** The grammatical roles of the parts that the exercise explains, such as "Art + Adj + N". */
  structure?: string;
  right_answer_highlight?: string;
  wrong_answer_highlight?: string;
}

type Props = DrillProps<DragDropWord> & { isLastLesson?: boolean };

/** The learner drags a word to its place in a sentence. */
export function MoveToChooseAnswer({ data: { data }, isLastLesson, onNext }: Props) {
  useEndStudyView('choose_answer');
  const { hide_sentence: question, sentence_en: answer, ...rest } = data;

  if (!data.word || !question?.includes(PLACE)) return <NextQuestion onNext={onNext} />;
  return (
    <TabMoveToChooseAnswer
      data={{ right_answer_highlight: answer, ...rest, question, answer }}
      nextText={isLastLesson ? 'Hoàn Thành' : undefined}
      onNext={onNext}
    />
  );
}
