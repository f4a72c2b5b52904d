/*
 * Holds two wrappers that make a record button upload its finished file through `useUpload`. Each
 * replaces the button's `onRecordingComplete` with a function that packs and sends the file, and
 * calls the caller's own callback only when the server has answered. Neither passes `onFail`, so
 * after a failure the button is merely free again and the caller hears nothing from these
 * callbacks.
 */
import type { ComponentType } from 'react';

import { packRecording } from '#/media/speech/recording-form';
import type { AsrResult } from '#/media/speech/types';
import { appVersion } from '#/platform/device';
import type { ApiResponse } from '#/services/http/types';

import { getTextAnswer, reflexChatAudio, type ReflexAnswer } from '../speech/requests';
import type { MicProps } from './MicComponent';
import { useUpload, type UploadProps } from './use-upload';

interface TextAnswerProps extends MicProps<AsrResult>, UploadProps {
  /** Called with the words that were heard, before `onRecordingComplete`. */
  onUserMessage?: (text: string) => void;
}

/** Makes a record button transcribe the learner's answer to the tutor. */
export const withGetTextAnswer = (Mic: ComponentType<MicProps>) =>
  function TextAnswerMic({
    onUserMessage,
    onRecordingComplete,
    onChangeLoadingSpeak,
    ...props
  }: TextAnswerProps) {
    const [upload, isBusy] = useUpload(getTextAnswer, {
      onChangeLoadingSpeak,
      // The reply holds only the words in `data`, so they are put into the same result shape that
      // the speech-to-text button gives, with `null` as the address.
      onSuccess({ data }) {
        onUserMessage?.(data);
        onRecordingComplete?.({ audio_url: null, result: { offline: data } });
      },
    });
    // The field is 'audio_file' with an underscore here, but 'audio-file' in the scoring and
    // speech-to-text uploads. The two aren't interchangeable.
    const transcribe = (uri: string) => upload(() => packRecording(uri, 'audio_file', 'test.wav'));

    // `isDisabled` comes after the spread, so a value from the caller has no effect.
    return <Mic {...props} isDisabled={isBusy} onRecordingComplete={transcribe} />;
  };

interface PracticeFlexProps extends MicProps<ApiResponse<ReflexAnswer>>, UploadProps {
  conversationId?: string | number;
}

/** Makes a record button send a spoken turn to the tutor. */
export const withPracticeFlex = (Mic: ComponentType<MicProps>) =>
  function PracticeFlexMic({
    conversationId,
    onRecordingComplete,
    onChangeLoadingSpeak,
    ...props
  }: PracticeFlexProps) {
    const [upload, isBusy] = useUpload(reflexChatAudio, {
      onChangeLoadingSpeak,
      onSuccess: (reply) => onRecordingComplete?.(reply),
    });

    const answer = (uri: string) =>
      upload(async () => {
        const form = await packRecording(uri, 'audio_file', 'test.wav');
        // `JSON.stringify` leaves out an undefined `conversation_id`, so a turn without one
        // carries just `app_v`.
        const message = { conversation_id: conversationId, app_v: appVersion };
        form.append('conversation_message', JSON.stringify(message));
        return form;
      });

    return <Mic {...props} isDisabled={isBusy} onRecordingComplete={answer} />;
  };
