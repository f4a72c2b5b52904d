import { useImperativeHandle, useState, type ReactNode, type Ref } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { osName } from '#/platform/device';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { micColors } from '../record-buttons/mic-colors';
import { RecordingToast } from '../record-buttons/RecordingToast';
import { ToastWaiting, type ToastLook } from '../record-buttons/WrapToast';
import { GlobalMic } from './GlobalMic';
import { RecordingWave } from './RecordingWave';

export const micDefaultWidth = ratioW(128);
export const micDefaultHeight = ratioW(64);

export interface MicLottieHandle {
  /** Shows or hides a bubble that says that the recording is being processed. */
  handleUpdateToastWaiting: (isWaiting: boolean) => void;
}

export interface MicLottieProps {
  ref?: Ref<MicLottieHandle>;
  isRecording?: boolean;
  handlePressMic?: () => void;
  isDisable?: boolean;
  width?: number;
  height?: number;
  /** The colours of the bubbles: their gradient, and their text. */
  bgToast?: ToastLook['colors'];
  colorTextToast?: string;
  iconRecording?: ReactNode;
  /** The styles of the button, and of the glow behind it. */
  imgMicStyle?: StyleProp<ViewStyle>;
  wrapShadow?: StyleProp<ViewStyle>;
}

const WAVE = <RecordingWave />;
const PLAIN = [CommonColors.orange5, CommonColors.orange5] as const;

/** A wide microphone button that glows while the caller records, with bubbles that say what is going on. */
export function MicLottie({
  ref,
  isRecording = false,
  handlePressMic,
  isDisable = false,
  width = micDefaultWidth,
  height = micDefaultHeight,
  bgToast = PLAIN,
  colorTextToast = CommonColors.orange4,
  iconRecording = WAVE,
  imgMicStyle,
  wrapShadow,
}: MicLottieProps) {
  const [isWaiting, setWaiting] = useState(false);
  useImperativeHandle(ref, () => ({ handleUpdateToastWaiting: setWaiting }), []);
  const look = { colors: bgToast, colorTextToast };

  return (
    <View>
      <View style={[styles.glow, { width, height }, isRecording && styles.glowing, wrapShadow]}>
        <GlobalMic
          imgContainer={[{ width, height }, imgMicStyle]}
          isDisable={isDisable}
          isRecording={isRecording}
          handlePressMic={handlePressMic}
          colors={micColors(isRecording)}
          defaultIconRecording={iconRecording}
        />
      </View>
      {isWaiting && <ToastWaiting {...look} />}
      {isRecording && <RecordingToast {...look} />}
    </View>
  );
}

const glow = osName === 'ios' ? 0.5 : 0.25;

const styles = StyleSheet.create({
  glow: { borderRadius: ratioW(100) },
  // A transparent `orange3`.
  glowing: { boxShadow: `0 6px 11px rgba(255, 122, 0, ${glow})` },
});
