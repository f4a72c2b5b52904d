/*
 * Turns uploaded recordings into scores or text, and adds up pronunciation scores for each
 * learner. Each route with audio goes through `takeRecording`, which gives both what was heard and
 * a link to the stored take. Scoring and counting are separate requests: `POST /speech` only
 * computes a score, and the app sends it back to `/pronounce`, which adds it to the learner.
 */
import defaults from '../../src/constants/setting-defaults.json';
import type { SpeechCheckResult } from '../../src/media/speech/types';
import type { Call } from '../call';
import { Refusal, type Routes } from '../routes';
import { scramble } from '../scramble';
import { guessScore, guessWords } from '../speech/guess';
import { hear, samplesOf } from '../speech/hearing';
import { keepRecording } from '../speech/recordings';

declare module '../learners' {
  interface Learner {
    /** Of all scored recordings. */
    pronunciation?: { checks: number; total: number };
  }
}

const key = process.env.KEY_XOR_ENCODE || defaults.KEY_XOR_ENCODE;

/**
 * The name of the upload field differs between routes ("audio-file" or "audio_file"), so the
 * caller passes it.
 */
async function takeRecording({ files, headers }: Call, part: string) {
  const file = files[part];
  if (!file) throw new Refusal(100, `The recording is missing: "${part}".`);
  const bytes = Buffer.from(await file.arrayBuffer());
  return { heard: hear(samplesOf(bytes)), audio_url: keepRecording(bytes, headers.host) };
}

async function score(call: Call): Promise<SpeechCheckResult> {
  const { heard, audio_url } = await takeRecording(call, 'audio-file');
  const text_refs = String(call.body['text-refs'] ?? '');
  // The reply still has the link to the take, though there is nothing to score.
  if (!heard || !text_refs) return { success: false, audio_url, text_refs };
  const { total_score, words } = guessScore(text_refs, heard);
  return { success: true, audio_url, text_refs, total_score, result: words };
}

const transcribe = (language: 'en' | 'vi') => async (call: Call) => {
  const { heard, audio_url } = await takeRecording(call, 'audio-file');
  return { audio_url, audio_script: guessWords(heard, language) };
};

const hearAnswer = async (call: Call) =>
  guessWords((await takeRecording(call, 'audio_file')).heard, 'en');

/** The app sends what a check has given, with scores from 0 to 1. */
function keepScore({ learner, body }: Call) {
  const { total_score } = (body.response_speech ?? {}) as SpeechCheckResult;
  // A failed check has no score, and must not count as a zero.
  if (typeof total_score !== 'number') return;
  // Keeps a count and a sum, from which an average can follow: scores of 0.5 and 0.9 give 2 checks
  // and a total of 1.4.
  const { checks, total } = learner.pronunciation ?? { checks: 0, total: 0 };
  learner.pronunciation = { checks: checks + 1, total: total + total_score };
}

/**
 * One counter for all learners, which starts again with the process. The first reply gets the ids
 * 1 and 2, the next one 3 and 4.
 */
let lastMessage = 0;

export const speech: Routes = {
  'POST /speech': async (call) => scramble(key, await score(call)),
  'POST /kivo/api/v1/pronounce': keepScore,
  'POST /speech/api/v1/check/asr_en': transcribe('en'),
  'POST /speech/api/v1/check/asr_vi': transcribe('vi'),
  'POST /kivo/api/v1/communicate/practice/speak/text_answer': hearAnswer,
  'POST /kivo/api/v1/communicate/practice_reflex/chat_audio': async (call) => ({
    content: await hearAnswer(call),
    user_message_id: (lastMessage += 1),
    group_bot_message_id: (lastMessage += 1),
  }),
};
