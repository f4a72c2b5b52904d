import { bookEntry } from './book-entry';
import { allItems } from './items';
import type { LessonMedia } from './lesson-media';
import { PHRASE_PRACTICES, phraseExercises } from './phrase-exercises';
import { structureSteps } from './structure-steps';
import { WORD_PRACTICES, wordExercises } from './word-exercises';

/** All that a learner can ever be shown, for making its media and for checking it. */
export const everyExercise = (media: LessonMedia) => ({
  exercises: allItems.flatMap((item) => {
    if (item.kind === 'STRUCTURE') return [];
    return item.kind === 'WORD'
      ? [...wordExercises(item, media), ...WORD_PRACTICES.map((of) => of(item, media))].flat()
      : [...phraseExercises(item, media), ...PHRASE_PRACTICES.flatMap((of) => of(item, media))];
  }),
  steps: allItems.flatMap((item) => (item.kind === 'STRUCTURE' ? structureSteps(item, media) : [])),
  entries: allItems.map((item) => bookEntry(item, media)),
});
