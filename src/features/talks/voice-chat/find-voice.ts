import { canLoad } from '#/platform/playback/can-load';
import { transmit } from '#/services/http/transport';

/** Milliseconds for one try. */
const TIMEOUT = 10000;

/** The address as nobody has asked for it before, so that no earlier "not found" answers it. */
const renewed = (address: string) =>
  `${address}${address.includes('?') ? '&' : '?'}v=${Date.now()}`;

/**
 * Looks once whether a voice's file lies on the server, and gives the address under which it was
 * found: none while the file is empty. Fails where the request does. The file's host learns nothing
 * of the learner.
 */
export async function findVoice(audio: string): Promise<string | undefined> {
  const url = renewed(audio);
  const request = { method: 'GET', url, headers: {}, timeout: TIMEOUT };
  const { status, headers, problem } = await transmit(request);
  if (problem === 'NETWORK_ERROR' && (await canLoad(url))) return url;
  if (problem) throw new Error(problem);
  return status === 200 && Number(headers['content-length'] ?? 1) !== 0 ? url : undefined;
}
