import { useImperativeHandle, type ReactNode, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalVolume } from '#/components/steps/GlobalVolume';
import { ratioBelow189, ratioH, ratioW } from '#/theme/scale';

import { MicSpeakWithStatusToast } from '../record-buttons/mic-set';
import { NextButton } from '../record-buttons/NextButton';
import { WrapToast } from '../record-buttons/WrapToast';
import type { SpeechCheckResult } from '../speech/types';
import { useResultBubbles, type ResultBubblesHandle } from './use-result-bubbles';
import { useTakeProgress } from './use-take-progress';

export type MicSpeakPanelHandle = ResultBubblesHandle;

interface Props {
  ref?: Ref<MicSpeakPanelHandle>;
  /** The text that the learner should say. */
  word: string;
  /**
   * True from the start of a recording until its score arrives, or until it is clear that there will be no
   * score.
   */
  isRecording: boolean;
  setRecording: (isRecording: boolean) => void;
  handleSend: (result: SpeechCheckResult) => void;
  onMicPressCustom?: () => void;
  showAudioButton?: boolean;
  soundPress?: () => void;
  showNextButton?: boolean;
  nextPress?: () => void;
  /** The text colour of the bubble that invites the learner to press the microphone. */
  colorTextToast?: string;
  /** More buttons, each positioned by its own `left` or `right`. */
  children?: ReactNode;
}

/** The bottom of a step in which the learner says one text and gets a score. */
export function MicSpeakPanel({
  ref,
  word,
  isRecording,
  setRecording,
  handleSend,
  onMicPressCustom,
  showAudioButton = false,
  soundPress,
  showNextButton = false,
  nextPress,
  colorTextToast,
  children,
}: Props) {
  const { handle, hasGuide, bubbles } = useResultBubbles();
  useImperativeHandle(ref, () => handle);
  const { followRecording, followUpload } = useTakeProgress(setRecording);

  return (
    <View style={styles.panel}>
      {showAudioButton && (
        <GlobalVolume isDisabled={isRecording} containerStyle={styles.sound} onPress={soundPress} />
      )}
      <MicSpeakWithStatusToast
        word={word}
        isSleep={false}
        wrapContainerStyle={{ marginBottom: 0 }}
        onPressCustomMic={() => !isRecording && onMicPressCustom?.()}
        onStatusRecordingChange={followRecording}
        onChangeLoadingSpeak={followUpload}
        onRecordingComplete={(result) => {
          setRecording(false);
          handleSend(result);
        }}
        onRecordingFail={() => setRecording(false)}
      />
      {showNextButton && (
        <View style={styles.next}>
          <NextButton isDisabled={isRecording} onPress={nextPress} />
        </View>
      )}
      {children}
      {!isRecording && hasGuide && (
        <WrapToast title="Ấn vào mic để trả lời" colorTextToast={colorTextToast} />
      )}
      {!isRecording && bubbles}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: ratioBelow189 ? ratioH(16) : ratioH(50),
  },
  sound: { position: 'absolute', left: ratioW(55) },
  next: { position: 'absolute', right: ratioW(33) },
});
