import { useImperativeHandle, useRef, type ReactNode, type Ref } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { AnimationRegistry } from '#/assets/animations';
import { MicLottie, type MicLottieHandle, type MicLottieProps } from '#/media/mic-bars/MicLottie';
import { countSpeak } from '#/media/record-buttons/count-speak';
import { SHEEN } from '#/media/record-buttons/WrapToast';
import { AnimationPlayer } from '#/platform/drawing/animation-player';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { useTake, type TakeProps } from './use-take';

export interface MicComponent2Handle extends MicLottieHandle {
  /** Ends a take and discards it. Neither `onRecordFinish` nor `handleRecordError` is called. */
  handleStopNow: () => void;
}

type Looks = Pick<MicLottieProps, 'bgToast' | 'colorTextToast' | 'imgMicStyle' | 'wrapShadow'>;

interface Props extends Looks, TakeProps {
  ref?: Ref<MicComponent2Handle>;
  /** Whether no new take can begin. A take that has begun can still be stopped. */
  isDisable?: boolean;
  /** Whether the server counts the takes with this button. */
  isCounted?: boolean;
  renderContentLeft?: () => ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
}

const WAVE = (
  <AnimationPlayer
    autoPlay
    source={AnimationRegistry.mic}
    style={{ width: ratioW(100), height: ratioW(50) }}
  />
);

/**
 * The record button of a chat. The first press starts a take, and the second one ends it and hands over the
 * file.
 */
export function MicComponent2({
  ref,
  onMicPressCustom,
  onRecordFinish,
  handleRecordError,
  onStatusRecordingChange,
  isSingleAction,
  hasEndSound,
  isDisable = false,
  isCounted = true,
  renderContentLeft,
  containerStyle,
  bgToast = SHEEN,
  colorTextToast = CommonColors.white,
  ...looks
}: Props) {
  const toasts = useRef<MicLottieHandle>(null);
  const { isRecording, isStopping, press, handleStopNow } = useTake({
    onMicPressCustom() {
      if (isCounted) countSpeak();
      onMicPressCustom?.();
    },
    onRecordFinish,
    handleRecordError,
    onStatusRecordingChange,
    isSingleAction,
    hasEndSound,
  });

  useImperativeHandle(ref, () => ({
    handleUpdateToastWaiting: (isWaiting) => toasts.current?.handleUpdateToastWaiting(isWaiting),
    handleStopNow,
  }));

  return (
    <View style={containerStyle}>
      {renderContentLeft?.()}
      <MicLottie
        {...looks}
        ref={toasts}
        bgToast={bgToast}
        colorTextToast={colorTextToast}
        iconRecording={WAVE}
        isRecording={isRecording}
        isDisable={isStopping || (isDisable && !isRecording)}
        handlePressMic={press}
      />
    </View>
  );
}
