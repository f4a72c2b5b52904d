/*
 * Merges the word screen's params into the navigation service's route types.
 */
import type { SCREEN_NAME } from '#/constants/route-names';

import type { PractisedWord } from './records';

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.DETAIL_WORD_SCREEN]: { data: PractisedWord } | undefined;
  }
}
