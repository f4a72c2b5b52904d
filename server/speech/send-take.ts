import { toWav } from '../../src/media/microphone/wav';
import { answerCall } from '../core/dispatch';
import type { Learners } from '../core/learners';
import type { Ear } from './ear';
import { SAMPLE_RATE } from './hearing';
import { toScore } from './score';

/**
 * Fake speech recognition for tests. It recognises the sentence `heard` if the learner is expected to say
 * it. Otherwise it only notices that somebody has spoken. If `heard` is undefined, it hears nobody.
 */
export const earFor = (heard?: string): Ear => ({
  recognise: async (_, sentences) =>
    heard && sentences.includes(heard) ? { sentence: heard, text: heard } : undefined,
  score: async (_, word) =>
    heard === undefined
      ? undefined
      : toScore([{ word, start: 0, end: 1, score: 0.8, sounds: [{ code: 'AH', score: 0.8 }] }]),
});

interface Take {
  /** The path after `/kivo/api/v1/`. */
  path: string;
  token: string;
  /** Identifies the talk that the take belongs to, as the app does. */
  turn?: object;
  ear: Ear;
  samples?: Int16Array;
}

/** Sends a take of the learner's voice without a network, for tests. */
export async function sendTake(
  learners: Learners,
  { path, token, turn, ear, samples = new Int16Array(SAMPLE_RATE) }: Take,
) {
  const file = new File([Buffer.from(toWav([samples], SAMPLE_RATE))], 'rerezoza.wav');
  const received = {
    method: 'POST',
    path: `/kivo/api/v1/${path}`,
    query: {},
    headers: { authorization: token, host: 'server' },
    body: { conversation_message: JSON.stringify(turn) },
    files: { audio_file: file },
  };
  return (await answerCall(received, learners, ear)).body;
}
