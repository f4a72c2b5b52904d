import { canLoad } from '#/platform/playback/can-load';
import { transmit } from '#/services/http/transport';

/** Milliseconds for one try. */
const TIMEOUT = 10000;

/** The address as nobody has asked for it before, so that no earlier "not found" answers it. */
const renewed = (address: string) =>
  `${address}${address.includes('?') ? '&' : '?'}v=${Date.now()}`;

export interface VoiceSearch {
  /** Plays the voice. It is absent where there is none yet, or the look itself has failed. */
  address?: string;
  isFailed?: boolean;
  /** The file's host hasn't said a word. */
  isUnanswered?: boolean;
}

/**
 * Looks once whether a voice's file lies on the server, under an address of its own: an empty file counts as
 * none. The file's host learns nothing of the learner.
 */
export async function findVoice(audio: string): Promise<VoiceSearch> {
  const url = renewed(audio);
  const request = { method: 'GET', url, headers: {}, timeout: TIMEOUT };
  const { status, headers, problem } = await transmit(request);
  if (problem === 'NETWORK_ERROR' && (await canLoad(url))) return { address: url };
  if (problem) return { isFailed: true, isUnanswered: !status };
  const isThere = status === 200 && Number(headers['content-length'] ?? 1) !== 0;
  return isThere ? { address: url } : {};
}
