import type { LessonMedia } from '../../../course/lesson-media';
import { bookEntry } from '../../profile/books/book-entry';
import { structureSteps } from '../structure-lessons/structure-steps';
import { PHRASE_PRACTICES, phraseExercises } from '../word-lessons/phrase-exercises';
import { WORD_PRACTICES, wordExercises } from '../word-lessons/word-exercises';
import { allItems } from './items';

/** Everything that lessons can ever show, for producing the media and for checking the content. */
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
