import { api } from '#/services/http/client';
import { request } from '#/store/request';

/** Turns an English text into speech on the server. `onSuccess` gets the whole reply. */
export const getTextToSpeech = request('REQUEST_TEXT_TO_SPEECH', {
  send: (body: { text: string; source?: string }) =>
    api.postLearn<{ audio_url?: string } | undefined>(
      'speech/api/v1/generate/text-to-speech',
      body,
    ),
  give: (reply) => reply,
});
