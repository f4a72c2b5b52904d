import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { useUpload } from '#/media/record-buttons/use-upload';
import { TYPE } from '#/media/speak-panel/result-kinds';
import { packRecording } from '#/media/speech/recording-form';
import { speechToText } from '#/media/speech/requests';
import { ratioW } from '#/theme/scale';

import { ToastChunking } from '../../chat/ToastChunking';
import { ButtonSuggestChunking } from '../../spoken/buttons/ButtonSuggestChunking';
import { MicComponentComplete } from '../../spoken/buttons/MicComponentComplete';
import type { JudgedMicHandle } from '../../spoken/buttons/use-judged-take';
import { Foot } from '../Foot';
import type { Gap } from './gaps';

interface Props {
  /** The gap to fill. Absent while the conversation continues without the learner. */
  gap?: Gap;
  isOver: boolean;
  /** Called with the recognised words. */
  onHeard: (text?: string) => void;
  onSuggest: () => void;
  onNext: () => void;
}

/** The learner's controls in the conversation. The footer keeps its height while there is nothing to do. */
export function ConversationCompleteFooter({ gap, isOver, ...props }: Props) {
  const mic = useRef<JudgedMicHandle>(null);
  const [upload] = useUpload(speechToText, {
    onChangeLoadingSpeak: (isLoading) => mic.current?.handleUpdateToastWaiting(isLoading),
    onSuccess: ({ audio_script }) => props.onHeard(audio_script),
  });

  if (isOver) {
    return (
      <Foot style={styles.foot}>
        <GlobalButton
          isLinear
          text="Tiếp tục"
          containerStyle={styles.button}
          onPress={props.onNext}
        />
      </Foot>
    );
  }
  const attempt = gap?.attempt;
  const verdict = attempt?.isRight ? TYPE.CHINH_XAC : TYPE.SAI_ROI_BAN_OI;
  return (
    <Foot style={styles.foot}>
      <View style={styles.toast}>{attempt && <ToastChunking type={verdict} />}</View>
      {gap && (
        <View style={styles.bar}>
          <View style={styles.side}>
            {!attempt && <ButtonSuggestChunking isSuggested onPress={props.onSuggest} />}
          </View>
          <MicComponentComplete
            ref={mic}
            isDisable={!!attempt}
            onRecordFinish={(uri) => upload(() => packRecording(uri, 'audio-file', 'test.wav'))}
          />
          <View style={styles.side} />
        </View>
      )}
    </Foot>
  );
}

const styles = StyleSheet.create({
  foot: { minHeight: ratioW(150), justifyContent: 'flex-end' },
  button: { width: ratioW(343) },
  // Room for the verdict, and for the bubbles that the record button shows above itself.
  toast: { height: ratioW(45) },
  bar: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center' },
  side: { flex: 1, alignItems: 'center' },
});
