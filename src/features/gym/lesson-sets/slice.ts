import { createAction, createReducer } from '@reduxjs/toolkit';

import { isSame, type Id } from '#/utils/id';

import type { LessonSet, Phrase } from './records';

interface OfSet {
  bucket_id: Id;
}

export const updateSets = createAction<LessonSet[]>('UPDATE_LESSON_SETS');
export const addSet = createAction<LessonSet>('ADD_LESSON_SET');
export const updatePhrases = createAction<OfSet & { phrases: readonly Phrase[] }>(
  'UPDATE_SET_PHRASES',
);
export const addPhrase = createAction<OfSet & { phrase: Phrase }>('ADD_SET_PHRASE');
export const removePhrases = createAction<Id[]>('REMOVE_SET_PHRASES');

/** The learner's lesson sets, and their phrases. */
interface LessonSetsState {
  sets: LessonSet[];
  /** The phrases of each set, by the set's id. */
  phrases: Record<Id, Phrase[] | undefined>;
}

declare module '#/store/state' {
  interface RootState {
    lessonSets: LessonSetsState;
  }
}

/** Stores the phrases of a set, and updates their number in the list of sets. */
function hold({ sets, phrases }: LessonSetsState, bucket_id: Id, held: Phrase[]) {
  phrases[bucket_id] = held;
  const set = sets.find((each) => isSame(each.bucket_id, bucket_id));
  if (set) set.quantity = held.length;
}

const none: LessonSetsState = { sets: [], phrases: {} };

export const lessonSetsReducer = createReducer(none, (builder) => {
  builder
    .addCase(updateSets, (state, { payload }) => {
      state.sets = payload;
    })
    .addCase(addSet, (state, { payload }) => {
      state.sets.unshift(payload);
    })
    .addCase(updatePhrases, (state, { payload: { bucket_id, phrases } }) => {
      hold(state, bucket_id, [...phrases]);
    })
    .addCase(addPhrase, (state, { payload: { bucket_id, phrase } }) => {
      // If the set already contains the phrase, the server returns the existing one, which then moves to the
      // top.
      const others = state.phrases[bucket_id]?.filter(({ id }) => id !== phrase.id);
      if (others) hold(state, bucket_id, [phrase, ...others]);
    })
    .addCase(removePhrases, (state, { payload: removed }) => {
      for (const [bucket_id, phrases = []] of Object.entries(state.phrases)) {
        const kept = phrases.filter(({ id }) => !removed.includes(id));
        if (kept.length < phrases.length) hold(state, bucket_id, kept);
      }
    });
});
