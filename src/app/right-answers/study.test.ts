import type { LearnStepData } from '#/features/lessons/word-lessons/exercise';
import {
  handleFormatData,
  scoreAnswer,
} from '#/features/study/phrase-steps/extend-idea/chat/practice';
import {
  makeMaskText,
  markWords,
  scoreOf,
  spokenWords,
  takeOutLineBreaks,
  wordsOf,
} from '#/features/study/phrase-steps/hidden-words/sentence';
import type { ReflexData } from '#/features/study/speaking-drills/content';
import type { AnswerWithPictureData, GapLine } from '#/features/talks/chunking-steps/content';
import { fillGaps, START } from '#/features/talks/chunking-steps/dialogue/conversation/gaps';
import { findMissingText } from '#/features/talks/chunking-steps/dialogue/conversation/missing-text';
import { guessing, openGuessing } from '#/features/talks/chunking-steps/spoken/picture/guessing';
import {
  newExercise,
  runExercise,
  type ExerciseEvent,
} from '#/features/talks/guided-practice/listening/logic/exercise';
import type {
  FillChoosingData,
  FillTypingData,
  ListenQuestion,
} from '#/features/talks/guided-practice/listening/records';

import { everyStudyLesson } from '../../../server/features/study/study-lessons/course/every-lesson';
import { arranging, heard, placing, turned, withoutFirst } from './answers';
import { media, misjudged, type Judge } from './respelled';

const studySteps = everyStudyLesson(media).flatMap(({ parts }) =>
  parts.flatMap(({ steps }) => steps),
);
/** The content of all study steps of a type. */
const contentOf = <Data extends object>(type: string) =>
  studySteps.filter((step) => step.type === type).map(({ data }) => data as Data);

interface Phrase {
  sentence_en?: string;
  sentence_hide?: string;
}

const saying =
  (split: (text?: string) => string[]): Judge<Phrase> =>
  ({ sentence_en, sentence_hide }, known) => {
    const words = split(sentence_en);
    const isPerfect = (text: string) => scoreOf(markWords(words, text)) === 100;
    return [
      isPerfect(heard(known.sentence_en)),
      isPerfect(withoutFirst(known.sentence_en)),
      ...makeMaskText(split(sentence_hide)),
    ];
  };

const guess: Judge<AnswerWithPictureData> = (data, { full_sentence }) =>
  [heard(full_sentence), withoutFirst(full_sentence)].map(
    (text) => guessing(openGuessing(data), { type: 'hear', text, luck: 0 }, data).misses === 0,
  );

const fillGap: Judge<GapLine> = (line, known) => {
  const missingIn = ({ character_2 = '', sentence_correct = '' }: GapLine) =>
    findMissingText(sentence_correct, character_2);
  const said = missingIn(known);
  return [heard(said), withoutFirst(said)].map((text) =>
    fillGaps(START, { heard: text, missing: missingIn(line) }).gaps.some(
      ({ attempt }) => attempt?.isRight,
    ),
  );
};

interface TwoIdeas {
  sentences?: string[];
  linking_word?: string;
}

const linkIdeas: Judge<TwoIdeas> = ({ sentences, linking_word }, known) => {
  const [first, second] = known.sentences!;
  const answer = `${first} ${known.linking_word} ${second}`.replace(/<.*?>/g, '');
  return [heard(answer), withoutFirst(answer)].map(
    (text) => scoreAnswer(handleFormatData(sentences, linking_word), spokenWords(text)) === 100,
  );
};

it.each([
  ['a phrase', () => misjudged(contentOf('FLEXIBLE_PHRASE'), saying(wordsOf))],
  [
    'a phrase in a conversation',
    () =>
      misjudged(
        contentOf('LEARNING_PHRASE_QNA'),
        saying((text) => takeOutLineBreaks(text).listText),
      ),
  ],
  ['two ideas', () => misjudged(contentOf('EXTEND_IDEA_QNA'), linkIdeas)],
  [
    'a quick answer',
    () => {
      const answers = contentOf<ReflexData>('REFLEX').flatMap(({ messages = [] }) =>
        messages.flatMap(({ true_answer }) => (true_answer ? { sentence_en: true_answer } : [])),
      );
      return misjudged(answers, saying(wordsOf));
    },
  ],
  ['an answer to a picture', () => misjudged(contentOf('ANSWER_WITH_PICTURE'), guess)],
  [
    'the gaps of a conversation',
    () => {
      const conversations = contentOf<{ conversation: GapLine[] }>('CONVERSATION_COMPLETED');
      const lines = conversations.flatMap(({ conversation }) => conversation);
      return misjudged(
        lines.filter(({ is_check_answer }) => is_check_answer),
        fillGap,
      );
    },
  ],
])('judges what was said of %s', (_, faultsOf) => expect(faultsOf()).toEqual([]));

/** Puts the words into the blanks, or types them, and returns whether that was right. */
function isFilledIn(question: ListenQuestion, words: readonly string[]) {
  const events: ExerciseEvent[] =
    question.type === 'MIX_LISTEN_FILL_CHOOSING'
      ? [
          ...words.map((word, blank): ExerciseEvent => ({ type: 'addWord', word, blank })),
          'checkWords',
        ]
      : [{ type: 'typed', text: words.join('') }];
  const asked = newExercise({ activity: [question] });
  return !!(['next', 'next', ...events] as const).reduce(runExercise, asked).attempt?.isRight;
}

it('judges the words that are put into a text', () => {
  const listening = contentOf<{ activity: ListenQuestion[] }>('MIX_LISTEN');
  const faults = listening
    .flatMap(({ activity }) => activity)
    .flatMap((question) => {
      const { type, data } = question;
      if (type === 'MIX_LISTEN_CHOICE' || type === 'MIX_LISTEN_SPEAK') return [];
      return misjudged<FillChoosingData & FillTypingData>([data], (now, known) => {
        const words = now.words ?? [...known.answer!];
        return [words, turned(words)].map((tried) => isFilledIn({ type, data: now }, tried));
      });
    });
  expect(faults).toEqual([]);
});

it('judges the words that are arranged or moved', () => {
  type Moved = LearnStepData & Phrase & { hide_sentence: string };
  const moving: Judge<Moved> = ({ hide_sentence: question, sentence_en: answer, word }) =>
    placing({ question, answer, word });
  expect(misjudged(contentOf('LISTEN_ARRANGE_WORD'), arranging())).toEqual([]);
  expect(misjudged(contentOf<Moved>('DRAG_DROP_WORD'), moving)).toEqual([]);
});
