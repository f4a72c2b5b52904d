import type { SCREEN_NAME } from '#/constants/route-names';

import type { DictionaryEntry } from './records';

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.DICTIONARY_DETAIL_SCREEN]: { word: DictionaryEntry } | undefined;
  }
}
