/*
 * Makes a record button upload its file and report the words that were heard. The finished file
 * goes to `transcribe`, and the answer comes back through `useUpload` to the caller's callbacks.
 * Success and failure both end in `onRecordingComplete`, so a caller that waits for it isn't left
 * hanging. A press of "Next" during the upload waits for that result.
 */
import type { ComponentType } from 'react';

import { packRecording } from '#/media/speech/recording-form';
import type { AsrResult } from '#/media/speech/types';

import { speechToText, speechToTextVi } from '../speech/requests';
import type { MicProps } from './MicComponent';
import { usePressAfter } from './press-after';
import { useUpload, type UploadProps } from './use-upload';

interface SpeechToTextProps extends MicProps<AsrResult>, UploadProps {
  /** The learner speaks Vietnamese. */
  isVi?: boolean;
  /** Called with the words that were heard, before `onRecordingComplete`. */
  onUserMessage?: (text: string) => void;
}

/**
 * Makes a record button transcribe the recording. If that fails, the transcript is "...", so that the lesson
 * can continue.
 */
export const withCheckASRSpeakAfterRecord = (Mic: ComponentType<MicProps>) =>
  function SpeechToTextMic({
    isVi = false,
    onUserMessage,
    onRecordingComplete,
    onChangeLoadingSpeak,
    isDisabled = false,
    nextPress,
    ...props
  }: SpeechToTextProps) {
    const [upload, isBusy] = useUpload(isVi ? speechToTextVi : speechToText, {
      onChangeLoadingSpeak,
      onSuccess({ audio_url, audio_script }) {
        onUserMessage?.(audio_script);
        onRecordingComplete?.({ audio_url, result: { offline: audio_script } });
      },
      // `onUserMessage` isn't called here, so the "..." doesn't appear as the learner's words. The
      // caller can tell a failure by the `audio_url`, which is no real address.
      onFail: () =>
        onRecordingComplete?.({
          audio_url: isVi ? 'unknown-vi' : 'unknown',
          result: { offline: '...' },
        }),
    });
    const goOn = usePressAfter(isBusy, nextPress);
    const transcribe = (uri: string) => upload(() => packRecording(uri, 'audio-file', 'test.wav'));

    // Unlike the scoring button, this one respects the caller's `isDisabled` as well as its own
    // busy state.
    return (
      <Mic
        {...props}
        isDisabled={isDisabled || isBusy}
        nextPress={goOn}
        onRecordingComplete={transcribe}
      />
    );
  };
