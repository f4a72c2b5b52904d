import { request } from '#/store/request';

import { read } from '../learn-api';

/** Looks up a word. Returns the whole reply. Its `data` is encrypted if `encrypt` is set. */
export const translateWord = request('TRANSLATE_WORD', {
  send: (data: { word: string; encrypt?: boolean }) => read('/learnext/api/v1/dictionary', data),
  give: (reply) => reply,
});
