import { canLoad } from '#/platform/playback/can-load';
import { transmit } from '#/services/http/transport';

/** How long one attempt may take, in milliseconds. */
const TIMEOUT = 10000;

/** Makes the address unique, so that no cached "not found" can answer the request. */
const renewed = (address: string) =>
  `${address}${address.includes('?') ? '&' : '?'}v=${Date.now()}`;

export interface VoiceSearch {
  /**
   * The address from which the voice can be played. Absent if the file isn't there yet, or if the request
   * has failed.
   */
  address?: string;
  isFailed?: boolean;
  /** Set if the file's host hasn't responded at all. */
  isUnanswered?: boolean;
}

/**
 * Checks once whether a voice's file is on the server yet. An empty file counts as missing. The request is
 * sent without headers, so that the file's host learns nothing about the learner.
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
