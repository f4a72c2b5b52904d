import type { Learner } from '../../../core/learner';
import { finishPart, isPartDone } from '../../../core/progress';
import type { Term } from '../word-lessons/common-exercises';
import { allPhrases, allWords, type Item } from './items';

/** How firmly a word or phrase sits. */
interface Memory {
  /** Right answers in a row, one for each run. */
  streak: number;
  /** The run in which it was last practised, and when that was. */
  turn?: number;
  at: number;
  /** The learner has said that they know it. */
  isSkipped?: boolean;
}

declare module '../../../core/learner' {
  interface Learner {
    /** By the item's id. */
    memories?: Record<number, Memory>;
  }
}

const DAY = 24 * 60 * 60 * 1000;

/** Days until the next review, by the streak. */
const INTERVALS = [1, 2, 4, 7, 14, 30];

/** In place of the days, for what never comes up again. */
const KNOWN = -1;

export const memoryOf = ({ memories }: Learner, { id }: Item) => memories?.[id];

export const isLearned = (learner: Learner, { learning, place }: Item) =>
  isPartDone(learner, learning, place);

export const isReviewed = (learner: Learner, { review, place }: Item) =>
  !review || isPartDone(learner, review, place);

export const learn = (learner: Learner, { learning, place }: Item) =>
  finishPart(learner, learning, place);

/** A lesson of structures is the same for both missions: its saves tell which one it was for. */
export const learnFor = (learner: Learner, { kind, learning, review, place }: Item, id: unknown) =>
  finishPart(learner, kind === 'STRUCTURE' && review?.id === Number(id) ? review : learning, place);

function remember(learner: Learner, item: Item, change: Partial<Memory>) {
  const memory = { streak: 0, ...memoryOf(learner, item), at: Date.now(), ...change };
  learner.memories = { ...learner.memories, [item.id]: memory };
  if (item.review) finishPart(learner, item.review, item.place);
}

/** A wrong answer reviews the word too: it doesn't bar the road, it brings the word back sooner. */
export function practise(learner: Learner, item: Item, isRight: boolean, turn?: number) {
  const { streak = 0, turn: lastTurn } = memoryOf(learner, item) ?? {};
  const isRepeated = turn !== undefined && turn === lastTurn;
  remember(learner, item, { turn, streak: isRight ? streak + (isRepeated ? 0 : 1) : 0 });
}

export function skip(learner: Learner, item: Item) {
  learn(learner, item);
  remember(learner, item, { isSkipped: true });
}

/** How well an item sits, from new to known by heart. */
export const MEMORY_GROUPS = ['new', 'practice', 'close_memorize', 'memorize'] as const;
export type MemoryGroup = (typeof MEMORY_GROUPS)[number];

/** From this row of right answers on an item is close to sitting, and beyond the second it does. */
const CLOSE = 2;
const LAST_CLOSE = 3;

export function groupOf(learner: Learner, item: Item): MemoryGroup {
  const { streak = 0, isSkipped } = memoryOf(learner, item) ?? {};
  if (isSkipped || streak > LAST_CLOSE) return 'memorize';
  if (streak >= CLOSE) return 'close_memorize';
  return streak ? 'practice' : 'new';
}

/** What is known by heart is new again, and due at once. The road doesn't go back for it. */
export function relearn(learner: Learner, item: Item) {
  if (groupOf(learner, item) !== 'memorize') return;
  remember(learner, item, { isSkipped: false, streak: 0, at: 0 });
}

export const relearnAll = (learner: Learner) =>
  [...allWords, ...allPhrases].forEach((term) => relearn(learner, term));

const dueAt = ({ at, streak }: Memory) =>
  at + (INTERVALS[Math.min(streak, INTERVALS.length - 1)] ?? 0) * DAY;

/** Null for what has never been practised. */
export function daysUntilReview(learner: Learner, item: Item) {
  const memory = memoryOf(learner, item);
  if (!memory) return null;
  return memory.isSkipped ? KNOWN : Math.max(0, Math.ceil((dueAt(memory) - Date.now()) / DAY));
}

/** Learned but never practised, or practised too long ago. */
export const dueTerms = (learner: Learner): Term[] =>
  [...allWords, ...allPhrases].filter((term) => {
    const days = daysUntilReview(learner, term);
    return isLearned(learner, term) && (days === null ? !isReviewed(learner, term) : days === 0);
  });
