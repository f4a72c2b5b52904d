import type {
  LearnExercise,
  LearnStepData,
} from '../../../../src/features/lessons/word-lessons/exercise';
import { funFacts } from '../../../course/content/phrases';
import type { LessonMedia } from '../../../course/lesson-media';
import { allPhrases, type Phrase } from '../lesson-base/items';
import { arranging, codeSwitching, gapChoice, speaking } from './common-exercises';

/**
 * The fun facts of the phrase's level. Every phrase comes with them, and the player decides when to show
 * one.
 */
function funOf({ level }: Phrase, media: LessonMedia): Partial<LearnExercise> {
  const fun = funFacts[level.id];
  if (!fun) return {};
  return {
    fun_title: fun.facts.map(([title]) => title),
    fun_content: fun.facts.map(([, text]) => text),
    fun_image: media.scene(fun.scene),
  };
}

/**
 * Three phrases of other levels, as wrong answers. The exercise before has already used the phrases of this
 * level.
 */
const strangers = ({ level, place }: Phrase) =>
  allPhrases.filter((other) => other.level !== level && other.place === place).slice(-3);

/**
 * The first answer is the right one. `answer_` contains the Vietnamese meaning, because the buttons show
 * that field first. `answer_vi_` contains the English text, despite its name.
 */
const meaningChoice = (phrase: Phrase): LearnStepData => ({
  word_id: phrase.id,
  description: 'Chọn nghĩa đúng của cụm từ',
  word: phrase.text,
  ...Object.fromEntries(
    [phrase, ...strangers(phrase)].flatMap(({ meaning, text }, index) => [
      [`answer_${index + 1}`, meaning],
      [`answer_vi_${index + 1}`, text],
    ]),
  ),
});

const exampleChoice = ({ id, text, heard, misused }: Phrase, media: LessonMedia) => ({
  word_id: id,
  description: 'Câu nào dùng đúng cụm từ này?',
  word: text,
  answers: [heard, misused].map(([en, vi]) => ({ en, vi })),
  true_answer: heard[0],
  audio: media.voice(heard[0]),
});

const replyChoice = ({ id, talk: { cue, reply, wrong } }: Phrase, media: LessonMedia) => ({
  word_id: id,
  description: 'Chọn câu đáp lại phù hợp',
  word: cue,
  answers: [reply[0], ...wrong],
  true_answer: reply[0],
  audio: media.voice(reply[0]),
});

type Practice = (phrase: Phrase, media: LessonMedia) => LearnExercise[];

const choose: Practice = (phrase, media) => [
  { type: 'PRACTICE_PHRASE', data: gapChoice(phrase, phrase.talk.reply, media) },
];

/**
 * The practices of a phrase, from the easiest to the hardest. None of them asks the learner to spell a
 * phrase letter by letter, because that is no fun.
 */
export const PHRASE_PRACTICES: Practice[] = [
  choose,
  (phrase, media) => [
    { type: 'PRACTICE_PHRASE_LEVEL_2', data: arranging(phrase, phrase.heard, media) },
  ],
  (phrase, media) => [{ type: 'PRACTICE_PHRASE_LEVEL_3', data: speaking(phrase, media) }],
];

export const phraseExercises = (phrase: Phrase, media: LessonMedia): LearnExercise[] => [
  {
    type: 'LEARN_SENTENCE_CODE_SWITCHING_PHRASE',
    data: codeSwitching(phrase, media),
    ...funOf(phrase, media),
  },
  { type: 'LEARN_CHOOSE_MEANING_PHRASE', data: meaningChoice(phrase) },
  { type: 'LEARN_SPEAKING_PHRASE', data: speaking(phrase, media) },
  { type: 'LEARN_CHOOSE_EXAMPLE_PHRASE', data: exampleChoice(phrase, media) },
  { type: 'LEARN_CHOOSE_SENTENCE_PHRASE', data: replyChoice(phrase, media) },
  {
    type: 'LEARN_LISTEN_ARRANGE_PHRASE',
    data: {
      ...arranging(phrase, phrase.heard, media),
      description: 'Nghe và sắp xếp thành cụm từ còn thiếu',
      video: media.clip(phrase.text, phrase.heard[0]),
    },
  },
  // This makes the phrase count as reviewed. The phrase player saves the result of no other practice.
  ...choose(phrase, media),
];
