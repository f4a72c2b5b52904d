import type { Call } from '../../../core/call';
import type { Learner } from '../../../core/learner';
import { levels } from '../../../course/levels';
import { mediaFor } from '../../../course/media-for';
import { allPhrases, allStructures, allWords, type Item } from '../../lessons/lesson-base/items';
import {
  groupOf,
  isLearned,
  MEMORY_GROUPS,
  type MemoryGroup,
} from '../../lessons/lesson-base/memory';
import { bookEntry } from './book-entry';

/**
 * The items that can be in the learner's two books: words and phrases in one, sentence patterns in the
 * other.
 */
const KINDS = {
  vocab: [...allWords, ...allPhrases],
  structure: allStructures,
} satisfies Record<string, Item[]>;
type Kind = keyof typeof KINDS;

const learnedIn = (learner: Learner, kind: Kind, group: MemoryGroup): Item[] =>
  KINDS[kind].filter((item) => isLearned(learner, item) && groupOf(learner, item) === group);

/** Makes a record with a value for each memory group, in the order in which the app shows the groups. */
const byGroup = <Value>(kind: Kind, valueOf: (group: MemoryGroup) => Value) =>
  Object.fromEntries(MEMORY_GROUPS.map((group) => [`${group}_${kind}`, valueOf(group)]));

export const memoryCounts = (learner: Learner, kind: Kind) =>
  byGroup(kind, (group) => learnedIn(learner, kind, group).length);

export function bookOf(call: Call, kind: Kind) {
  const media = mediaFor(call);
  return byGroup(kind, (group) => {
    const items = learnedIn(call.learner, kind, group);
    return levels.flatMap((level) => {
      const data = items.filter((item) => item.level === level);
      const title = `Level ${level.order}: ${level.name}`;
      return data.length ? [{ title, data: data.map((item) => bookEntry(item, media)) }] : [];
    });
  });
}
