import { progressRequest } from './save-progress';
import { sendUnsent } from './unsent';
import { GlobalVariable } from '#/services/global-variable';
import { heldBackBy } from '#/services/http/client';
import type { ApiResponse } from '#/services/http/types';
import { store } from '#/store/store';
import { emit, listen } from '#/utils/event-bus';

/**
 * Wraps a request whose reply shows the learner's progress. Before it is sent, saves that are under way or
 * have failed get up to three seconds to arrive, so that the reply includes what the learner has just
 * finished. Don't wrap the `send` of a save: it would wait for itself.
 */
export function afterSaves<Send extends (...data: never[]) => Promise<unknown>>(send: Send): Send {
  const sendThen = async (...data: never[]) => {
    await sendUnsent();
    return send(...data);
  };
  return sendThen as Send;
}

/** What the server has answered, even if that is a refusal. */
type Judgement = { reply: ApiResponse } | { refusal: unknown };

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
): Send {
  async function judge(data: unknown): Promise<ApiResponse<Judgement>> {
    const judged = (judgement: Judgement) => ({ status: 200, url: '', data: judgement });
    try {
      return judged({ reply: await send(data as never) });
    } catch (refusal) {
      if (heldBackBy(refusal)) throw refusal;
      return judged({ refusal });
    }
  }
  const save = progressRequest(type, judge, { isEnd: true });

  /**
   * The answers that came too late for the screen. They are kept for when it sends the same request again,
   * because the server would credit a second one, too.
   */
  const late = new Map<string, Judgement>();

  const ask = (data: unknown) =>
    new Promise<ApiResponse>((resolve, reject: (failure: unknown) => void) => {
      const request = `${GlobalVariable.accessToken} ${JSON.stringify(data)}`;
      function take(judgement: Judgement) {
        late.delete(request);
        if ('reply' in judgement) resolve(judgement.reply);
        else reject(judgement.refusal);
      }
      const known = late.get(request);
      if (known) {
        take(known);
        return;
      }
      store.dispatch(
        save({
          data,
          isQuiet: true,
          onSuccess: (judgement) => take(judgement as Judgement),
          onFail: reject,
          onReplaced: () => reject({ cause: 'A newer request has taken over.' }),
          onSentLate(judgement) {
            late.set(request, judgement as Judgement);
            emit(ANSWERED_LATE);
          },
        }),
      );
    });
  return ask as unknown as Send;
}
