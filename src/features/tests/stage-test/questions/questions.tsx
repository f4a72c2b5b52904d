import type { QuestionTable } from '../question';
import { TabArrangeWordsComplete } from './TabArrangeWordsComplete';
import { TabDragListen } from './TabDragListen';
import { TabFillWordsInTheExample } from './TabFillWordsInTheExample';
import { TabListenAndChooseRightWord } from './TabListenAndChooseRightWord';
import { TabPronounce1 } from './TabPronounce1';

/** The components of all questions that are more than a choice between answers. */
export const otherQuestions = {
  speaking_normal: TabPronounce1,
  vocabulary_arrange_letter: TabFillWordsInTheExample,
  vocabulary_arrange_word: TabArrangeWordsComplete,
  make_sentence_arrange_word: TabArrangeWordsComplete,
  listening_3: TabDragListen,
  listening_4: TabListenAndChooseRightWord,
} satisfies QuestionTable;
