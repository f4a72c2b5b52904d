import { device } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { asTold } from '#/store/newest-choice';
import { request } from '#/store/request';
import { afterSaves } from '#/store/saves/after-saves';

import type { MemoryBookData } from './memory-book';

const bookRequest = (type: string, path: string) =>
  request(type, {
    send: afterSaves(
      asTold('remembered words', () =>
        api.authGet<MemoryBookData | undefined>(path, { ...device(), api_version: 'v3' }),
      ),
    ),
  });

export const getWordStatistic = bookRequest('GET_WORD_STATISTIC', '/personal/word_statistic');
export const getStructureStatistic = bookRequest(
  'GET_STRUCTURE_STATISTIC',
  '/personal/structure_statistic',
);

export type BookRequest = typeof getWordStatistic;
