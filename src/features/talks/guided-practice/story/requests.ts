import { translatePhrase } from '#/components/markup/requests';
import { settings } from '#/constants/settings';
import { packRecording } from '#/media/speech/recording-form';
import { transcribeAnswer } from '#/media/speech/requests';
import { api } from '#/services/http/client';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';

import type { LongSentenceResult } from './records';

/** A learner's answer: the address of a recording, or a text that was typed in English or Vietnamese. */
export type GivenAnswer = { recording: string } | { typed: string };

const getAnswers = async (recording: string) =>
  transcribeAnswer(await packRecording(recording, 'audio_file', 'rerezoza.wav'));

async function translatePhraseDictionary(text: string) {
  const result = await translatePhrase({ language: 'en', text });
  if (!result) throw { message: 'Mình chưa dịch được câu này, bạn thử viết cách khác nhé!' };
  return { url: settings.TRANSLATE_PHRASE_URL, status: 200, data: result };
}

/**
 * Returns the learner's answer in English. The text is empty if nothing was said.
 *
 * Spoken and typed answers share this request, so that a newer answer replaces an older one of either kind.
 */
export const understandAnswer = request('UNDERSTAND_STORY_ANSWER', {
  send: (answer: GivenAnswer) =>
    'typed' in answer ? translatePhraseDictionary(answer.typed) : getAnswers(answer.recording),
});

export const getLongSentence = request('GET_LONG_SENTENCE', {
  send: (data: { lesson_detail_id?: Id }) =>
    api.get<LongSentenceResult>('communicate/practice/speak/long_sentence', data),
  shape: (v) => v.object({ separated_sentences: v.optional(v.array(v.string())) }),
});
