import { firstSentences } from '../../../../course/content/first-sentences';
import type { Sentence, SentenceEntry } from '../../../../course/content/types';
import { talkStages, type Lesson, type Topic } from '../../../../course/topics';
import { wordsOf } from '../../../../speech/spelling';

/** The sentence of a LEARN lesson. */
export interface Taught {
  sentence: Sentence;
  /** The word that its drills leave out. */
  word: string;
  /** Wrong answers. */
  others: Sentence[];
  /** The picture of whom the learner talks with. */
  partner: string;
}

/** With an entry of its own. */
export interface TaughtInFull extends Taught {
  entry: SentenceEntry;
}

const WRONG_ANSWERS = 2;

export const isInFull = (taught: Taught): taught is TaughtInFull => 'entry' in taught;

export const learnLessonsOf = ({ lessons }: Topic) =>
  lessons.filter(({ type }) => type === 'LEARN');

/** A title has no full stop. */
const sentenceOf = ({ english, vietnamese }: Lesson) =>
  [english, vietnamese].map((title) => title.replace(/(?<![.!?])$/, '.')) as Sentence;

const SMALL_WORD = /^(about|could|have|here|please|should|thank|this|under|where|which)$/i;

/** Long words carry the meaning, but for a few that rank just above "it". */
const weightOf = (word: string) => (SMALL_WORD.test(word) ? 2.5 : word.length);

/** The weightiest; of several, the last. */
const keyWordOf = (sentence: string) =>
  wordsOf(sentence)
    .filter((word) => /^[a-z]+$/i.test(word))
    .reduce((best, word) => (weightOf(word) >= weightOf(best) ? word : best));

/** A question mark would give an answer away; shared words and a like length make it tempting. */
function likeness([one]: Sentence, [other]: Sentence) {
  const words = wordsOf(other.toLowerCase());
  const shared = wordsOf(one.toLowerCase()).filter((word) => words.includes(word));
  const isSameKind = one.endsWith('?') === other.endsWith('?');
  return Number(isSameKind) * 100 + shared.length * 10 - Math.abs(one.length - other.length);
}

/** From the other topics of its stage: no harder than the lesson, and about something else. */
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

/** The same lesson, with its variant in the place of its sentence. */
export const varied = (taught: TaughtInFull): TaughtInFull => ({
  ...taught,
  sentence: taught.entry.variant,
});
