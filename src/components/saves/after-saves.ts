import { progressRequest } from './save-progress';
import { sendUnsent } from './unsent';
import { heldBackBy } from '#/services/http/client';
import type { ApiResponse } from '#/services/http/types';
import { store } from '#/store/store';

/**
 * For a request whose reply shows what the learner has done: it goes out after the saves that are under
 * way or have failed, though it doesn't wait for them for long. So it can be asked for as soon as the
 * learner has finished something. A save itself waits for no others.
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
 * For one by which the server also learns what has been earned, such as the points of a lesson. It is
 * sent like a save, and arrives though nobody waits for the reply any more. Only a refusal ends it.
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

  /** Asked for again, these take the place of what would go out later, and don't wait for it. */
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
