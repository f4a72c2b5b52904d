import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { TapSurface } from '#/components/Pressable';
import { GlobalMic } from '#/media/mic-bars/GlobalMic';
import { micDefaultHeight, micDefaultWidth } from '#/media/mic-bars/MicLottie';
import { RecordingWave } from '#/media/mic-bars/RecordingWave';
import { micColors } from '#/media/record-buttons/mic-colors';
import { RecordingToast } from '#/media/record-buttons/RecordingToast';
import { WrapToast, type ToastLook } from '#/media/record-buttons/WrapToast';
import { CommonColors } from '#/theme/colors';

import { PROCESSING, RECORDING, useJudgedTake, type JudgedMicProps } from './use-judged-take';

interface Props extends JudgedMicProps {
  /** The colours of the bubbles' gradient. */
  bgToast?: ToastLook['colors'];
  wrapContainerStyle?: StyleProp<ViewStyle>;
}

const WAVE = <RecordingWave />;
const PLAIN = [CommonColors.orange5, CommonColors.orange5];

/**
 * The record button at the bottom of a chat. After a take, it looks busy until its parent resets or removes
 * it.
 */
export function MicComponentComplete({ ref, ...props }: Props) {
  const { isRecording, isProcessing, result, press } = useJudgedTake(ref, props);
  const { bgToast = PLAIN, colorTextToast = CommonColors.orange4, isDisable = false } = props;
  const look = { colors: bgToast, colorTextToast };

  return (
    <View style={props.wrapContainerStyle}>
      <TapSurface style={StyleSheet.absoluteFill} onPress={props.onClickWithout} />
      <GlobalMic
        imgContainer={styles.pill}
        colors={micColors(isRecording)}
        defaultIconRecording={WAVE}
        isRecording={isRecording}
        isDisable={isProcessing || (isDisable && !isRecording)}
        handlePressMic={press}
      />
      {isRecording && !result && <RecordingToast {...look} title={RECORDING} />}
      {isProcessing && !result && <WrapToast {...look} title={PROCESSING} />}
    </View>
  );
}

const styles = StyleSheet.create({ pill: { width: micDefaultWidth, height: micDefaultHeight } });
