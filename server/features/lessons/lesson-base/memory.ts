import type { Learner } from '../../../core/learner';
import { finishPart, isPartDone } from '../../../core/progress';
import type { Term } from '../word-lessons/common-exercises';
import { allPhrases, allWords, type Item } from './items';

/** How well the learner remembers an item. */
interface Memory {
  /** How often in a row the learner has known the item when it was due. */
  streak: number;
  /** The number of the run in which the item was last practised. */
  turn?: number;
  /** The time of the last answer that counted. */
  at: number;
  /** Whether the learner has marked the item as known. */
  isSkipped?: boolean;
}

declare module '../../../core/learner' {
  interface Learner {
    /** What the learner remembers of each item, by the item's id. */
    memories?: Record<number, Memory>;
  }
}

const DAY = 24 * 60 * 60 * 1000;

/** Days until the next review. The index is the streak. */
const INTERVALS = [1, 2, 4, 7, 14, 30];

/** Replaces the number of days for items that are never reviewed again. */
const KNOWN = -1;

export const memoryOf = ({ memories }: Learner, { id }: Item) => memories?.[id];

export const isLearned = (learner: Learner, { learning, place }: Item) =>
  isPartDone(learner, learning, place);

export const isReviewed = (learner: Learner, { review, place }: Item) =>
  !review || isPartDone(learner, review, place);

const learn = (learner: Learner, { learning, place }: Item) => finishPart(learner, learning, place);

/**
 * Marks an item as learned. Structures are learned and reviewed in the same lesson. If their level has a
 * mission for the review, the mission's `id` in the request says which of the two advances. Otherwise, a
 * repeated lesson is the review.
 */
export function learnFor(learner: Learner, item: Item, id: unknown) {
  const { kind, review } = item;
  const isAgain = review ? review.id === Number(id) : isLearned(learner, item);
  if (kind === 'STRUCTURE' && isAgain) return practise(learner, item, true);
  learn(learner, item);
  // The structure isn't due before tomorrow, so a save that is sent twice doesn't count as a review.
  if (kind === 'STRUCTURE' && !review) remember(learner, item, {});
}

function remember(learner: Learner, item: Item, change: Partial<Memory>) {
  const memory = { streak: 0, ...memoryOf(learner, item), at: Date.now(), ...change };
  learner.memories = { ...learner.memories, [item.id]: memory };
  if (item.review) finishPart(learner, item.review, item.place);
}

/**
 * Records an answer. A wrong answer also counts as a review on the road, so that the learner isn't held up,
 * but the word comes back sooner. A right answer counts only if the item was due, because repeating a lesson
 * on the same day doesn't show what the learner remembers.
 */
export function practise(learner: Learner, item: Item, isRight: boolean, turn?: number) {
  const { streak = 0, at = 0 } = memoryOf(learner, item) ?? {};
  const isEarly = (daysUntilReview(learner, item) ?? 0) > 0;
  if (isRight && isEarly) remember(learner, item, { turn, at });
  else remember(learner, item, { turn, streak: isRight ? streak + 1 : 0 });
}

export function skip(learner: Learner, item: Item) {
  learn(learner, item);
  remember(learner, item, { isSkipped: true });
}

/** How well an item is remembered, from new to known by heart. */
export const MEMORY_GROUPS = ['new', 'practice', 'close_memorize', 'memorize'] as const;
export type MemoryGroup = (typeof MEMORY_GROUPS)[number];

/**
 * An item with a streak from `CLOSE` to `LAST_CLOSE` is nearly known by heart. With a longer streak, it is
 * known.
 */
const CLOSE = 2;
const LAST_CLOSE = 3;

export function groupOf(learner: Learner, item: Item): MemoryGroup {
  const { streak = 0, isSkipped } = memoryOf(learner, item) ?? {};
  if (isSkipped || streak > LAST_CLOSE) return 'memorize';
  if (streak >= CLOSE) return 'close_memorize';
  return streak ? 'practice' : 'new';
}

/**
 * Makes an item that is known by heart new again, and due at once. The progress on the road stays as it is.
 */
export function relearn(learner: Learner, item: Item) {
  if (groupOf(learner, item) !== 'memorize') return;
  remember(learner, item, { isSkipped: false, streak: 0, at: 0 });
}

export const relearnAll = (learner: Learner) =>
  [...allWords, ...allPhrases].forEach((term) => relearn(learner, term));

const startOfDay = (time: number) => new Date(time).setHours(0, 0, 0, 0);

/**
 * When the day of the next review begins. The item is due from then on, even if the learner comes earlier in
 * the day than last time.
 */
const dueAt = ({ at, streak }: Memory) =>
  startOfDay(at) + (INTERVALS[Math.min(streak, INTERVALS.length - 1)] ?? 0) * DAY;

/** Days until the next review of an item. Null if it has never been practised. */
export function daysUntilReview(learner: Learner, item: Item) {
  const memory = memoryOf(learner, item);
  if (!memory) return null;
  const days = Math.round((dueAt(memory) - startOfDay(Date.now())) / DAY);
  return memory.isSkipped ? KNOWN : Math.max(0, days);
}

/**
 * The words and phrases that are due for review: learned but never practised, or practised too long ago.
 * Those that have waited longest come first, because a review has only room for a few.
 */
export function dueTerms(learner: Learner): Term[] {
  const now = Date.now();
  const dueSince = (term: Term) => {
    const memory = memoryOf(learner, term);
    return memory ? dueAt(memory) : now;
  };
  return [...allWords, ...allPhrases]
    .filter((term) => {
      const days = daysUntilReview(learner, term);
      return isLearned(learner, term) && (days === null ? !isReviewed(learner, term) : days === 0);
    })
    .sort((one, other) => dueSince(one) - dueSince(other));
}
