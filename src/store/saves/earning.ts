import { GlobalVariable } from '#/services/global-variable';
import { draft } from '#/services/http/client';
import type { ApiResponse } from '#/services/http/types';
import { emit, listen } from '#/utils/event-bus';

import { deliver } from './sending';
import type { Save } from './unsent';

const ANSWERED_LATE = 'EARNING_ANSWERED_LATE';

/**
 * Calls `hear` when the server has answered a request that earns something, after the screen was told that
 * the request had failed. The screen gets that answer when it sends the request again.
 */
export const listenToLateEarnings = (hear: () => void) => listen(ANSWERED_LATE, hear);

/**
 * Wraps a request that returns data for a screen and also credits the learner with something, such as
 * points. It is sent like the end of a lesson: the results of the lesson go first, and it is repeated until
 * the server has accepted or refused it, even if the screen has closed.
 */
export function earning<Send extends (data: never) => Promise<ApiResponse>>(
  type: string,
  send: Send,
  { isPoints }: Pick<Save, 'isPoints'> = {},
): Send {
  /**
   * The replies that came too late for the screen. They are kept for when it sends the same request again,
   * because the server would credit a second one, too.
   */
  const late = new Map<string, ApiResponse>();

  async function ask(data: never) {
    const thing = `${type} ${JSON.stringify(data)}`;
    const key = `${GlobalVariable.accessToken} ${thing}`;
    const known = late.get(key);
    late.delete(key);
    if (known) return known;
    const save = { thing, isEnd: true, isPoints, compose: () => draft(() => send(data)) };
    return deliver(save, (reply) => {
      late.set(key, reply);
      emit(ANSWERED_LATE);
    });
  }
  return ask as unknown as Send;
}
