import { progressRequest } from './save-progress';
import { sendUnsent } from './unsent';
import { heldBackBy } from '#/services/http/client';
import type { ApiResponse } from '#/services/http/types';
import { store } from '#/store/store';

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

type Judgement = { reply: ApiResponse } | { refusal: unknown };

/**
 * Wraps a request that returns data for a screen and also credits the learner with something, such as
 * points. It is sent like a save: it is repeated until the server has accepted or refused it, even if the
 * screen has closed.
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
  const save = progressRequest(type, judge);

  const ask = (data: unknown) =>
    new Promise<ApiResponse>((resolve, reject: (failure: unknown) => void) => {
      function onSuccess(result: unknown) {
        const judgement = result as Judgement;
        if ('reply' in judgement) resolve(judgement.reply);
        else reject(judgement.refusal);
      }
      store.dispatch(save({ data, isQuiet: true, onSuccess, onFail: reject }));
    });
  const askAfterSaves = afterSaves(ask);

  /**
   * The data of failed requests, which may be waiting to be sent again. If a screen repeats one of them,
   * `ask` replaces the waiting copy. `askAfterSaves` would first send that copy with the other unsent saves,
   * and the server would count both.
   */
  const failed = new Set<string>();
  async function askOnce(data: unknown) {
    const content = JSON.stringify(data);
    try {
      const reply = await (failed.has(content) ? ask : askAfterSaves)(data);
      failed.delete(content);
      return reply;
    } catch (failure) {
      failed.add(content);
      throw failure;
    }
  }
  return askOnce as unknown as Send;
}
