import type {
  ExerciseType,
  PracticeDetail,
} from '../../../../src/features/gym/topic-review/exercises/exercise';
import type { Sentence } from '../../../course/content/types';
import type { CourseMedia } from '../../../course/media-for';
import type { Topic } from '../../../course/topics';
import { wordsOf } from '../../../speech/spelling';
import { learnLessonsOf, taughtIn, type Taught } from '../../study/study-lessons/course/taught';

/** The types of exercises. A run contains each of them twice, if possible with two different sentences. */
const KINDS: ExerciseType[] = ['LEARNING_MEANING', 'LISTENING', 'SHUFFLE_SENTENCE'];

/** The number of exercises in a run. */
export const EXERCISES = 2 * KINDS.length;

/**
 * Whether a word, with the mark that follows it, can be left out of a sentence or offered as a choice. A
 * capital would give away the answer.
 */
const isPlain = (word: string) => /^\p{Ll}{2,}[.,?!]?$/u.test(word);

/** Wrong choices: words that the sentence doesn't contain. */
function strangers({ sentence: [en], others }: Taught) {
  const own = wordsOf(en.toLowerCase());
  const all = others.flatMap(([other]) => wordsOf(other));
  return [...new Set(all)].filter((word) => isPlain(word) && !own.includes(word));
}

/** The positions of the words that are left out: the longest or, in a second round, the next longest. */
function blanksIn(words: string[], round = 0) {
  const count = words.length > 4 ? 2 : 1;
  return [...words.keys()]
    .filter((place) => isPlain(words[place]!))
    .sort((a, b) => words[b]!.length - words[a]!.length)
    .slice(round * count, (round + 1) * count);
}

const hasBlanks = ({ sentence: [en] }: Taught) => blanksIn(en.split(/\s+/)).length > 0;

function shuffled({ sentence: [en, vi] }: Taught) {
  return {
    description: 'Sắp xếp thành câu tiếng Anh',
    sentence_vi: vi,
    words: en.split(/\s+/),
  };
}

function heard(taught: Taught, media: CourseMedia, round: number) {
  const [sentence] = taught.sentence;
  const words = sentence.split(/\s+/);
  const blanks = blanksIn(words, round);
  return {
    title: 'Nghe và điền từ còn thiếu',
    audio: media.voice(sentence),
    sentence,
    question: words
      .map((word, place) => (blanks.includes(place) ? word.replace(/\p{L}+/u, '_') : word))
      .join(' '),
    words: [
      ...blanks.map((place) => words[place]!.replace(/[.,?!]$/, '')),
      ...strangers(taught).slice(0, 3),
    ],
  };
}

const answer = ([en, vi]: Sentence, right: Sentence) =>
  en === right[0]
    ? { text: en, answer: en, is_true_answer: true }
    : { text: en, answer: en, is_true_answer: false, description: `“${en}” nghĩa là <r>${vi}</r>` };

const meaning = ({ sentence, others }: Taught) => ({
  description: 'Câu này nói thế nào bằng tiếng Anh?',
  sentence: `<b>${sentence[1]}</b>`,
  answers: [sentence, ...others].map((each) => answer(each, sentence)),
});

/**
 * The lessons whose sentences are reviewed by the exercises without sound. If only one lesson of the topic
 * teaches a sentence, the topic's video lesson is used too.
 */
function sentencesOf(topic: Topic) {
  const taught = learnLessonsOf(topic);
  return taught.length > 1
    ? taught
    : [...taught, ...topic.lessons.filter(({ type }) => type === 'VIDEO')];
}

/** The exercises of a run, which review the sentences that a topic has taught. */
export function exercisesOf(topic: Topic, media: CourseMedia): PracticeDetail[] {
  const read = sentencesOf(topic).map(taughtIn);
  const spoken = learnLessonsOf(topic).map(taughtIn).filter(hasBlanks);
  return [0, 1].flatMap((round) =>
    KINDS.map((type, kind): PracticeDetail => {
      const practice_detail_id = topic.id * 100 + round * KINDS.length + kind + 1;
      const fitting = type === 'LISTENING' ? spoken : read;
      const taught = fitting[(kind + round) % fitting.length]!;
      if (type === 'LISTENING') {
        const isAgain = fitting.length === 1 && round === 1;
        return { practice_detail_id, type, data: heard(taught, media, Number(isAgain)) };
      }
      if (type === 'SHUFFLE_SENTENCE') return { practice_detail_id, type, data: shuffled(taught) };
      return { practice_detail_id, type, data: meaning(taught) };
    }),
  );
}

export const topicOfExercise = (detailId: number) => Math.floor(detailId / 100);
