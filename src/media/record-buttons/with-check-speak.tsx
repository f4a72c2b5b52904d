import type { ComponentType } from 'react';

import { FILE_TOO_SHORT } from '#/constants/media';
import { tellTooShort } from '#/media/microphone/failure';
import { packRecording } from '#/media/speech/recording-form';
import type { SpeechCheckFailure, SpeechCheckResult } from '#/media/speech/types';
import { recordingSize } from '#/platform/microphone/microphone-files';
import { plainText } from '#/utils/texts';
import { getTimeOfSentence } from '#/utils/times';

import { checkSpeak } from '../speech/requests';
import type { MicProps } from './MicComponent';
import { usePressAfter } from './press-after';
import { useUpload, type UploadProps } from './use-upload';

export interface CheckSpeakProps extends MicProps<SpeechCheckResult>, UploadProps {
  /** The text that the learner should say. */
  word?: string;
  /** The name under which the recording is uploaded. */
  fileName?: string;
  /**
   * Called when scoring fails, with the server's reply if there was one. The callback needn't show an error,
   * because `checkSpeak` does.
   */
  onRecordingFail?: (record?: SpeechCheckResult) => void;
}

async function packCheck(uri: string, text: string, fileName = 'micrecord.wav') {
  if ((await recordingSize(uri)) * 0.001 < FILE_TOO_SHORT) {
    tellTooShort();
    return undefined;
  }
  const form = new FormData();
  form.append('text-refs', text);
  return packRecording(uri, 'audio-file', fileName, form);
}

/**
 * Makes a record button score the pronunciation of `word`. The length of `word` decides how long the
 * recording may last.
 */
export const withCheckSpeakAfterRecord = (Mic: ComponentType<MicProps>) =>
  function CheckSpeakMic({
    word,
    fileName,
    onRecordingComplete,
    onRecordingFail,
    onChangeLoadingSpeak,
    nextPress,
    ...props
  }: CheckSpeakProps) {
    const [upload, isBusy] = useUpload(checkSpeak, {
      onChangeLoadingSpeak,
      onSuccess: (result) => onRecordingComplete?.(result),
      onFail: ({ response }: SpeechCheckFailure) => onRecordingFail?.(response),
    });
    const goOn = usePressAfter(isBusy, nextPress);
    const text = plainText(word);
    const check = (uri: string) => upload(() => packCheck(uri, text, fileName));

    return (
      <Mic
        {...props}
        isDisabled={isBusy}
        nextPress={goOn}
        timeAutoStop={getTimeOfSentence(text)}
        onRecordingComplete={check}
      />
    );
  };
