import type { Phrase } from '../../../../src/features/gym/lesson-sets/records';
import type { Learner } from '../../../core/learner';
import { sentencesIn, textKey } from '../../../speech/spelling';

/** A sentence in one of the learner's sets. The same sentence has another id in each set. */
export interface SavedPhrase {
  id: number;
  text: string;
  /** The Vietnamese meaning, if it is known. */
  meaning?: string;
  /** The scores of the latest take. */
  practised?: Required<Pick<Phrase, 'score' | 'score_detail'>>;
}

export interface LessonSet {
  id: number;
  name: string;
  /** Newest first, like the sets. */
  phrases: SavedPhrase[];
}

declare module '../../../core/learner' {
  interface Learner {
    lessonSets?: LessonSet[];
    /**
     * The last id that was given to a set or phrase. Ids are never reused. Otherwise a late request to
     * remove something could remove the wrong thing.
     */
    lastSetId?: number;
  }
}

const nextId = (learner: Learner) => (learner.lastSetId = (learner.lastSetId ?? 0) + 1);

export const setsOf = ({ lessonSets = [] }: Learner) => lessonSets;

export function createSet(learner: Learner, name: string): LessonSet {
  const set = { id: nextId(learner), name, phrases: [] };
  learner.lessonSets = [set, ...setsOf(learner)];
  return set;
}

export function removeSet(learner: Learner, id: number) {
  learner.lessonSets = setsOf(learner).filter((set) => set.id !== id);
}

export function phraseIn({ phrases }: LessonSet, text: string) {
  const key = textKey(text);
  return phrases.find((phrase) => textKey(phrase.text) === key);
}

export const isSaved = (learner: Learner, text: string) =>
  setsOf(learner).some((set) => phraseIn(set, text));

/**
 * Returns whether a text is saved in one of the learner's sets. If it has several sentences, also returns
 * them one by one, so that the learner can choose which to save.
 */
export function savingOf(learner: Learner, text: string) {
  const sentences = sentencesIn(text);
  return {
    is_saved: isSaved(learner, text),
    ...(sentences.length > 1 && { separated_sentences: sentences }),
  };
}

/** Adds a sentence to a set. If the set already contains it, the existing phrase is returned. */
export function savePhrase(
  learner: Learner,
  set: LessonSet,
  text: string,
  meaning?: string,
): SavedPhrase {
  const known = phraseIn(set, text);
  if (known) return known;
  const phrase = { id: nextId(learner), text: text.trim(), meaning };
  set.phrases.unshift(phrase);
  return phrase;
}

export function findPhrase(learner: Learner, id: unknown) {
  for (const set of setsOf(learner)) {
    const phrase = set.phrases.find((each) => each.id === Number(id));
    if (phrase) return { set, phrase };
  }
  return undefined;
}
