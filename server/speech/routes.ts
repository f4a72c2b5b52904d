import type { SpeechCheckResult } from '../../src/media/speech/types';
import type { Call } from '../core/call';
import { Refusal } from '../core/refusal';
import { forAnyone, outside, type Routes } from '../core/routes';
import { replyKey, scramble } from '../core/scramble';
import { voiceOf } from '../course/media-for';
import { guessVietnamese } from './guess';
import { soundGuide } from './sound-guide';
import { countTake, type ReportedTake } from './spoken';
import { receiveTake } from './takes';
import { transcribe } from './transcribe';

async function score(call: Call): Promise<SpeechCheckResult> {
  const { samples, audio_url } = await receiveTake(call, 'audio-file');
  const text_refs = String(call.body['text-refs'] ?? '');
  const scored = await call.ear.score(samples, text_refs);
  if (!scored) return { success: false, audio_url, text_refs };
  const { total_score, words } = scored;
  return { success: true, audio_url, text_refs, total_score, result: words };
}

async function transcribeVietnamese(call: Call) {
  const { samples, audio_url } = await receiveTake(call, 'audio-file');
  return { audio_url, audio_script: guessVietnamese(samples) };
}

export const hearAnswer = async (call: Call) => (await transcribe(call, 'audio_file')).audio_script;

/** Stores the result of a speech check. The app sends it back as JSON text, with scores from 0 to 1. */
function keepScore({ learner, body }: Call) {
  const checked = JSON.parse(String(body.response_speech ?? null)) as ReportedTake | null;
  if (checked) countTake(learner, checked);
}

/**
 * The address of a recording of the text. There is no speech synthesis here, only the voices that were
 * recorded for the course.
 */
function speak(call: Call, text: unknown) {
  const address = voiceOf(call, String(text ?? ''));
  if (!address) throw new Refusal(404, 'Câu này chưa có giọng đọc.', 404);
  return address;
}

export const speech: Routes = {
  'POST /speech': async (call) => scramble(replyKey, await score(call)),
  'POST /kivo/api/v1/pronounce': keepScore,
  'GET /learnext/api/v1/pronunciation/ipa_guide': () => soundGuide,
  'POST /speech/api/v1/generate/text-to-speech': forAnyone((call) => ({
    audio_url: speak(call, call.body.text),
  })),
  'POST /kivo/api/v1/personal/sentence_audio_en': (call) => speak(call, call.body.sentence),
  'POST /speech/api/v1/check/asr_en': transcribe,
  'POST /speech/api/v1/check/asr_vi': transcribeVietnamese,
  'POST /kivo/api/v1/communicate/practice/speak/text_answer': hearAnswer,

  // Stands in for the text-to-speech service at `SPEECH_SYNTHESIS_URL`, which reads single words aloud.
  'GET /synth': outside((call) => {
    call.location = speak(call, call.query.text);
  }),
};
