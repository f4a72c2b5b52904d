import { sendUnsent } from './sending';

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
