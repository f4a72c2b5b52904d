import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

export const books: Feature = {
  screens: {
    [SCREEN_NAME.VOCABULARY_BOOK_SCREEN]: () => import('./screens/VocabularyBookScreen'),
    [SCREEN_NAME.STRUCTURE_BOOK_SCREEN]: () => import('./screens/StructureBookScreen'),
  },
};
