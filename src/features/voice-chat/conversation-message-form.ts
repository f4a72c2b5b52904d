import { packRecording } from '#/media/speech/recording-form';
import { GlobalVariable } from '#/services/global-variable';

/** A spoken turn, as every conversation uploads it. What `message` holds depends on the conversation. */
export function conversationMessageForm(uri: string, message: Record<string, unknown>) {
  const form = new FormData();
  form.append(
    'conversation_message',
    JSON.stringify({ ...message, app_v: GlobalVariable.appVersion }),
  );
  return packRecording(uri, 'audio_file', 'rerezoza.wav', form);
}
