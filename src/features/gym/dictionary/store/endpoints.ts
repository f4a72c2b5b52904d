import { GlobalVariable } from '#/services/global-variable';
import { api } from '#/services/http/client';

import type { DictionaryHistory, DictionaryPage } from './actions';

/** The paths lie under the bare base, which doesn't follow the token by itself. */
const pathOf = (name: string) =>
  `/learnext/api/v1/${GlobalVariable.accessToken ? '' : 'kivo-open/'}dictionary/${name}`;

export const dictionaryEndPoints = {
  getHistorySearch: () => api.authGetLearn<DictionaryHistory>(pathOf('history-search')),

  /** A guest's search knows no pages. */
  searchText: ({ word, page }: DictionaryPage) =>
    api.authGetLearn(
      pathOf('search'),
      GlobalVariable.accessToken ? { word, page, encrypt: 'true' } : { word },
    ),

  translateText: ({ id }: { id: number }) =>
    api.authGetLearn(pathOf(`detail/${encodeURIComponent(id)}`)),
};
