import { noteTake } from '#/media/microphone/unheard';
import { sendCheck } from '#/media/speech/requests';
import type { SpeechCheckResult } from '#/media/speech/types';
import { request } from '#/store/request';
import { checkErrorCode } from '#/utils/reply';

/** Scores a recording. It shows no error when it fails, because the question reports that itself. */
export const checkSpeechTestLevelAction = request('CHECK_SPEECH_TEST_LEVEL', {
  async send(form: FormData) {
    let isHeard = false;
    try {
      const reply = await sendCheck(form);
      const { response } = checkErrorCode<SpeechCheckResult>(reply, true);
      isHeard = !!(response.result ?? response.words)?.length;
      return { ...reply, status: 200, data: response };
    } finally {
      noteTake(isHeard);
    }
  },
});
