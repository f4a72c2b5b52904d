import { StyleSheet } from 'react-native';

import { useSingleAction } from '#/hooks/single-action';
import { GlobalMic } from '#/media/mic-bars/GlobalMic';
import { micColors } from '#/media/record-buttons/mic-colors';
import { SpeechRecognitionUpload } from '#/media/speech/SpeechRecognitionUpload';
import type { AsrResult } from '#/media/speech/types';
import { ratioW } from '#/theme/scale';

import { isListening, type FilmedTalk, type ScreenEvent } from '../logic/filmed-talk';

interface Props {
  talk: FilmedTalk;
  send: (event: ScreenEvent) => void;
  onAnswer: (answer: AsrResult) => void;
}

/** The record button for the first talk. It transcribes the answer once the learner has finished. */
export function OnboardMic({ talk, send, onAnswer }: Props) {
  const { singleAction } = useSingleAction();
  const { phase } = talk;
  const isRecording = phase === 'recording';

  const onPressMic = (stopRecording: () => void) =>
    isRecording ? stopRecording() : send({ type: 'recording', isOn: true });

  return (
    <SpeechRecognitionUpload
      isRecording={isRecording}
      onFinalMessage={onAnswer}
      onClose={() => send({ type: 'recording', isOn: false })}
      onWaitingData={(isOn) => send({ type: 'transcribing', isOn })}
      userMessage={(text) => send({ type: 'words', text })}
      customRender={({ stopRecording }) =>
        isListening(talk) &&
        phase !== 'judging' && (
          <GlobalMic
            isRecording={isRecording}
            isDisable={phase === 'transcribing' || phase === 'sending'}
            colors={micColors(isRecording)}
            imgContainer={styles.disc}
            handlePressMic={() => singleAction(onPressMic, stopRecording)}
          />
        )
      }
    />
  );
}

const styles = StyleSheet.create({ disc: { width: ratioW(70), height: ratioW(70) } });
