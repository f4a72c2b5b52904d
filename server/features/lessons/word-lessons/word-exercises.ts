import type { LessonLearn } from '../../../../src/constants/word-lesson-codes';
import type {
  LearnExercise,
  LearnStepData,
} from '../../../../src/features/lessons/word-lessons/exercise';
import type { WordOrder } from '../../../course/content/types';
import type { LessonMedia } from '../../../course/lesson-media';
import type { Word } from '../lesson-base/items';
import { arranging, codeSwitching, gapChoice, speaking } from './common-exercises';
import { withGap, withPlaces } from './sentences';

/**
 * The forms of one exercise: first the one to answer by voice, then the one to answer by touch. If there is
 * only one form, it serves both answer modes.
 */
type Forms = LearnExercise[];

const bothWays = (
  [said, tapped]: [LessonLearn, LessonLearn],
  data: LearnStepData,
  saidDescription: string,
): Forms => [
  { type: said, data: { ...data, description: saidDescription } },
  { type: tapped, data },
];

const sayOrType = (word: Word, media: LessonMedia, said: LessonLearn, typed: LessonLearn) => [
  { type: said, data: speaking(word, media) },
  { type: typed, data: speaking(word, media, 'Gõ') },
];

const clipOf = ({ text, heard: [sentence] }: Word, media: LessonMedia) =>
  media.clip(text, sentence);

/**
 * The exercises that introduce a word. Every word has all three, because the player only offers to skip a
 * word after three exercises that were right at the first try.
 */
const firstPass = (word: Word, media: LessonMedia): Forms[] => [
  [{ type: 'LEARN_SENTENCE_CODE_SWITCHING_WORD', data: codeSwitching(word, media) }],
  bothWays(
    ['LEARN_LISTEN_ARRANGE_WORD_SPEAK_MODE', 'LEARN_LISTEN_ARRANGE_WORD'],
    {
      ...arranging(word, word.heard, media),
      description: 'Nghe và sắp xếp thành từ còn thiếu',
      video: clipOf(word, media),
    },
    'Nghe và nói từ còn thiếu',
  ),
  sayOrType(word, media, 'LEARN_SPEAKING_WORD', 'LEARN_SPEAKING_WORD_TYPE_MODE'),
];

function finishing({ id, text, read: [en, vi] }: Word, media: LessonMedia): LearnStepData {
  const { word, sentence } = withGap(en, text);
  return {
    word_id: id,
    description: 'Hoàn thành câu sau',
    word,
    question: sentence,
    sentence_vi: vi,
    audio: media.voice(en),
  };
}

function placing(word: Word, order: WordOrder): LearnStepData {
  const [en, vi] = word.read;
  const { sentence, ...verdicts } = withPlaces(en, word.text, order);
  return {
    word_id: word.id,
    description: 'Kéo từ vào đúng chỗ trong câu',
    word: word.text,
    word_type: word.wordClass,
    question: sentence,
    answer: en,
    ...verdicts,
    sentence_vi: vi,
  };
}

/** The exercise that follows the introduction of a word. Its type is the one that suits the word best. */
function secondPass(word: Word, media: LessonMedia): Forms {
  if (word.order) return [{ type: 'LEARN_DRAG_DROP_WORD', data: placing(word, word.order) }];
  if (word.isPictured) {
    return bothWays(
      ['LEARN_GUESSING_IMAGE_WORD_SPEAK_MODE', 'LEARN_GUESSING_IMAGE_WORD'],
      {
        word_id: word.id,
        description: 'Nhìn tranh đoán từ',
        word: word.text,
        image: media.scene(word.text),
        audio: media.voice(word.text),
      },
      'Nhìn tranh và nói từ',
    );
  }
  return bothWays(
    ['LEARN_GUESSING_SENTENCE_WORD_SPEAK_MODE', 'LEARN_GUESSING_SENTENCE_WORD'],
    finishing(word, media),
    'Nói từ còn thiếu trong câu',
  );
}

type Practice = (word: Word, media: LessonMedia) => Forms;

const choose =
  (sentence: 'heard' | 'read'): Practice =>
  (word, media) => [{ type: 'PRACTICE_WORD', data: gapChoice(word, word[sentence], media) }];
const arrange: Practice = (word, media) => [
  { type: 'PRACTICE_WORD_LEVEL_2', data: arranging(word, word.read, media) },
];
const say: Practice = (word, media) =>
  sayOrType(word, media, 'PRACTICE_WORD_LEVEL_3', 'PRACTICE_WORD_LEVEL_3_TYPE_MODE');
const finish: Practice = (word, media) => [
  { type: 'PRACTICE_WORD_LEVEL_4', data: finishing(word, media) },
];

/** The practices of a word, from the easiest to the hardest. */
export const WORD_PRACTICES = [choose('read'), arrange, say, finish];

/**
 * Whether the word has an extra exercise at the end of the lesson, in which the learner hears it again.
 * Every second word has one.
 */
const hasEncore = ({ place }: Word) => place % 2 === 1;

/**
 * The practice of a word in its lesson. It never uses the sentence that the exercise before has just shown.
 */
function practiceInLesson(word: Word): Practice {
  if (word.isPictured) return [arrange, finish, choose('read')][word.place % 3] ?? arrange;
  return hasEncore(word) ? say : choose('heard');
}

const encore = (word: Word, media: LessonMedia) =>
  bothWays(
    ['LEARN_LISTEN_VIDEO_WORD_SPEAK_MODE', 'LEARN_LISTEN_VIDEO_WORD'],
    {
      ...gapChoice(word, word.heard, media),
      description: 'Xem video và chọn từ còn thiếu',
      video: clipOf(word, media),
    },
    'Xem video và nói từ còn thiếu',
  );

/** The exercises of a word, five or six. A lesson of five words has 27. */
export const wordExercises = (word: Word, media: LessonMedia): Forms[] => [
  ...firstPass(word, media),
  secondPass(word, media),
  practiceInLesson(word)(word, media),
  ...(hasEncore(word) ? [encore(word, media)] : []),
];
