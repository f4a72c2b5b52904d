import { firstSentences } from '../../../../course/content/first-sentences';
import type { Sentence, SentenceEntry } from '../../../../course/content/types';
import { talkStages, type Lesson, type Topic } from '../../../../course/topics';
import { wordsOf } from '../../../../speech/spelling';

/** What a LEARN lesson teaches: one sentence. */
export interface Taught {
  sentence: Sentence;
  /** The key word. Some drills leave it out, and the learner fills it in. */
  word: string;
  /** Sentences of other lessons, as wrong answers. */
  others: Sentence[];
  /** The name of the picture that chat steps use as the other speaker's avatar. */
  partner: string;
}

/** A sentence with extra content in `entry`, such as a variant, which allows more kinds of steps. */
export interface TaughtInFull extends Taught {
  entry: SentenceEntry;
}

const WRONG_ANSWERS = 2;

export const isInFull = (taught: Taught): taught is TaughtInFull => 'entry' in taught;

export const learnLessonsOf = ({ lessons }: Topic) =>
  lessons.filter(({ type }) => type === 'LEARN');

/** Turns a lesson's titles into a sentence and its translation. Adds the full stop that titles lack. */
const sentenceOf = ({ english, vietnamese }: Lesson) =>
  [english, vietnamese].map((title) => title.replace(/(?<![.!?])$/, '.')) as Sentence;

const SMALL_WORD = /^(about|could|have|here|please|should|thank|this|under|where|which)$/i;

/**
 * How likely a word is to carry the sentence's meaning. Longer words are more likely to, except for a few
 * common ones, which rank just above words of two letters.
 */
const weightOf = (word: string) => (SMALL_WORD.test(word) ? 2.5 : word.length);

/** The word with the highest weight. If several have the same, the last one. */
const keyWordOf = (sentence: string) =>
  wordsOf(sentence)
    .filter((word) => /^[a-z]+$/i.test(word))
    .reduce((best, word) => (weightOf(word) >= weightOf(best) ? word : best));

/**
 * How tempting the other sentence is as a wrong answer. Above all, both should be questions, or neither.
 * After that, shared words and a similar length make it more tempting.
 */
function likeness([one]: Sentence, [other]: Sentence) {
  const words = wordsOf(other.toLowerCase());
  const shared = wordsOf(one.toLowerCase()).filter((word) => words.includes(word));
  const isSameKind = one.endsWith('?') === other.endsWith('?');
  return Number(isSameKind) * 100 + shared.length * 10 - Math.abs(one.length - other.length);
}

/**
 * Wrong answers from the other topics of the lesson's stage, so that they are no harder than the lesson and
 * about something else.
 */
function othersOf(lesson: Lesson) {
  const isOwn = ({ lessons }: Topic) => lessons.includes(lesson);
  const stage = talkStages.find(({ topics }) => topics.some(isOwn)) ?? talkStages[0];
  const own = sentenceOf(lesson);
  return (stage?.topics ?? [])
    .filter((topic) => !isOwn(topic))
    .flatMap(learnLessonsOf)
    .map(sentenceOf)
    .filter(([english]) => english !== own[0])
    .sort((a, b) => likeness(own, b) - likeness(own, a))
    .slice(0, WRONG_ANSWERS);
}

export function taughtIn(lesson: Lesson): Taught | TaughtInFull {
  const entry = firstSentences[lesson.english];
  return {
    sentence: sentenceOf(lesson),
    word: entry?.word[0] ?? keyWordOf(lesson.english),
    others: othersOf(lesson),
    partner: `lesson-${lesson.picture}`,
    ...(entry && { entry }),
  };
}

/** The same lesson, with the variant of its sentence instead of the sentence itself. */
export const varied = (taught: TaughtInFull): TaughtInFull => ({
  ...taught,
  sentence: taught.entry.variant,
});
