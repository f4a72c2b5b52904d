import { packRecording } from '#/media/speech/recording-form';
import { GlobalVariable } from '#/services/global-variable';

/**
 * The form for uploading a spoken turn. The fields of `message` depend on the conversation. The app's
 * version is added, unless `message` sets `app_v` to undefined.
 */
export function conversationMessageForm(uri: string, message: Record<string, unknown>) {
  const form = new FormData();
  form.append(
    'conversation_message',
    JSON.stringify({ app_v: GlobalVariable.appVersion, ...message }),
  );
  return packRecording(uri, 'audio_file', 'rerezoza.wav', form);
}
