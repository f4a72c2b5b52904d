import { aiRequest } from '#/features/talks/voice-chat/ai-request';
import { device } from '#/services/device-facts';
import { api } from '#/services/http/client';
import type { Id } from '#/utils/id';

/** The questions of the placement test. */
export const requestTestingUser = () =>
  api.authGet('/aptitude-test', { ...device(), is_new_version: true });

// The spoken level test.

/** The result of one attempt. */
export const getHistoryTest = aiRequest('GET_HISTORY_TEST', {
  send: (data: { summary_id?: Id }) =>
    api.get<Record<string, unknown>>('level_test/test_history_result', data),
});

export const getSummaryTest = aiRequest('GET_SUMMARY_TEST', {
  send: (data: { conversation_id?: Id; level_test_id?: Id }) =>
    api.get<Record<string, unknown>>('level_test/summary', data),
});

/** All attempts. */
export const fetchTestHistory = () =>
  api.get<{ tests?: { summary_id: Id; title?: string; date?: string }[] }>(
    'level_test/test_history',
  );
