/*
 * Builds six exercises on a topic: two rounds of three kinds, with sentences taken from its
 * lessons in rotation. For each kind, one function turns a lesson's sentence into the exercise's
 * data, and wrong choices come from the lesson's `others`. The ids carry the topic's id, so that
 * `topicOfExercise` gets it back by division alone.
 */
import type { ExerciseType, PracticeDetail } from '../../src/features/practice-requests/exercises';
import type { Sentence } from '../course/content/types';
import type { Topic } from '../course/topics';
import { wordsOf } from '../speech/spelling';
import type { StudyMedia } from '../study/course/types';
import { learnLessonsOf, taughtIn, type Taught } from '../study/course/taught';

/** Each kind comes twice, the second time with another sentence. */
const KINDS: ExerciseType[] = ['LEARNING_MEANING', 'LISTENING', 'SHUFFLE_SENTENCE'];

/** Words that the sentence doesn't have. */
function strangers({ sentence: [en], others }: Taught) {
  // Lower case on both sides keeps a capital at the start of a sentence from making a shared word
  // look like a stranger.
  const own = wordsOf(en.toLowerCase());
  const all = others.flatMap(([other]) => wordsOf(other.toLowerCase()));
  return [...new Set(all)].filter((word) => /^\p{L}{2,}$/u.test(word) && !own.includes(word));
}

/** A blank stands for a whole word, with at most a full stop behind it. */
const isPlain = (word: string) => /^\p{L}{2,}\.?$/u.test(word);

/** The places of the two longest words that can be left out, but for the first. */
const blanksIn = (words: string[]) =>
  [...words.keys()]
    .filter((place) => place > 0 && isPlain(words[place]!))
    .sort((a, b) => words[b]!.length - words[a]!.length)
    .slice(0, words.length > 4 ? 2 : 1);

/**
 * False for a sentence of one word, as the first place is never left out.
 */
const hasBlanks = ({ sentence: [en] }: Taught) => blanksIn(en.split(' ')).length > 0;

function shuffled({ sentence: [en, vi] }: Taught) {
  return {
    description: 'Sắp xếp thành câu tiếng Anh',
    sentence_vi: vi,
    words: en.split(' '),
  };
}

function heard(taught: Taught, media: StudyMedia) {
  const [sentence] = taught.sentence;
  const words = sentence.split(' ');
  const blanks = blanksIn(words);
  return {
    title: 'Nghe và điền từ còn thiếu',
    audio: media.voice(sentence),
    sentence,
    question: words
      .map((word, place) => (blanks.includes(place) ? word.replace(/\p{L}+/u, '_') : word))
      .join(' '),
    words: [
      ...blanks.map((place) => words[place]!.replace('.', '')),
      ...strangers(taught).slice(0, 3),
    ],
  };
}

/**
 * The English text alone decides which answer is right. A wrong one explains what it means
 * instead.
 */
const answer = ([en, vi]: Sentence, right: Sentence) =>
  en === right[0]
    ? { text: en, answer: en, is_true_answer: true }
    : { text: en, answer: en, is_true_answer: false, description: `“${en}” nghĩa là <r>${vi}</r>` };

const meaning = ({ sentence, others }: Taught) => ({
  description: 'Câu này nói thế nào bằng tiếng Anh?',
  sentence: `<b>${sentence[1]}</b>`,
  answers: [sentence, ...others].map((each) => answer(each, sentence)),
});

/** Goes over what a topic has taught, sentence by sentence. */
export function exercisesOf(topic: Topic, media: StudyMedia): PracticeDetail[] {
  const lessons = learnLessonsOf(topic).map(taughtIn);
  return [0, 1].flatMap((round) =>
    KINDS.map((type, kind): PracticeDetail => {
      // Topic 7 has the ids 701 to 706. The last is 7 * 100 + 1 * 3 + 2 + 1.
      const practice_detail_id = topic.id * 100 + round * KINDS.length + kind + 1;
      const fitting = type === 'LISTENING' ? lessons.filter(hasBlanks) : lessons;
      // The first round takes places 0, 1 and 2 of the fitting lessons, the second 1, 2 and 3,
      // starting over where the list is short. At least one lesson must fit, since a remainder by
      // zero gives no place.
      const taught = fitting[(kind + round) % fitting.length]!;
      if (type === 'LISTENING') return { practice_detail_id, type, data: heard(taught, media) };
      if (type === 'SHUFFLE_SENTENCE') return { practice_detail_id, type, data: shuffled(taught) };
      return { practice_detail_id, type, data: meaning(taught) };
    }),
  );
}

export const topicOfExercise = (detailId: number) => Math.floor(detailId / 100);
