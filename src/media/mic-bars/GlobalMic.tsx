import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { Gradient } from '#/components/graphics/Gradient';
import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { useRequestPermission } from '../microphone/permission';
import { recorder, RecorderOptions } from '../microphone/recorder';
import { micColors } from '../record-buttons/mic-colors';
import { Recording } from './Recording';

interface Props {
  /**
   * Called to start or stop the caller's recording. The button asks for the microphone permission before a
   * start.
   */
  handlePressMic?: () => void;
  isRecording?: boolean;
  isDisable?: boolean;
  colors?: readonly [string, string];
  iconMic?: ReactNode;
  defaultIconRecording?: ReactNode;
  /** The button's size and shape. */
  imgContainer?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

const MIC = <Icon name="mic" size={ratioH(48)} color={CommonColors.white} />;
const RECORDING = <Recording />;

const onInitRecord = () => recorder.init({ ...RecorderOptions, wavFile: 'rerezoza.wav' });

/** A microphone button for screens that do the recording themselves. */
export function GlobalMic({
  handlePressMic,
  isRecording = false,
  isDisable = false,
  colors = micColors(false),
  iconMic = MIC,
  defaultIconRecording = RECORDING,
  imgContainer,
  containerStyle,
}: Props) {
  const { handleCheckPermissionBeforeRecord } = useRequestPermission({ onInitRecord });

  function press() {
    if (isRecording) handlePressMic?.();
    else handleCheckPermissionBeforeRecord(() => handlePressMic?.());
  }

  return (
    <Pressable
      label={isRecording ? 'Dừng ghi âm' : 'Ghi âm'}
      activeOpacity={0.7}
      disabled={isDisable}
      style={containerStyle}
      onPress={press}
    >
      <Gradient
        accessibilityLabel="mic-test"
        angle={286}
        colors={colors}
        locations={[0.28, 0.86]}
        style={[styles.disc, imgContainer, isDisable && styles.disabled]}
      >
        {isRecording ? defaultIconRecording : iconMic}
      </Gradient>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  disc: {
    width: ratioW(68),
    height: ratioW(68),
    borderRadius: ratioW(50),
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  disabled: { opacity: 0.6 },
});
