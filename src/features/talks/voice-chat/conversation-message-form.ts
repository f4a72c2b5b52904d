import { packRecording } from '#/media/speech/recording-form';
import { GlobalVariable } from '#/services/global-variable';

/**
 * A spoken turn, as every conversation uploads it. What `message` holds depends on the conversation;
 * most servers want the app's version as well.
 */
export function conversationMessageForm(uri: string, message: Record<string, unknown>) {
  const form = new FormData();
  form.append(
    'conversation_message',
    JSON.stringify({ app_v: GlobalVariable.appVersion, ...message }),
  );
  return packRecording(uri, 'audio_file', 'rerezoza.wav', form);
}
