import {
  useEffect,
  useImperativeHandle,
  useReducer,
  useRef,
  type ReactNode,
  type Ref,
} from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { AnimationRegistry } from '#/assets/animations';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { useSingleAction } from '#/hooks/quiet-single-action';
import { MicLottie, type MicLottieHandle, type MicLottieProps } from '#/media/mic-bars/MicLottie';
import { recorder } from '#/media/microphone/recorder';
import { micButton, type MicButton } from '#/media/record-buttons/mic-button';
import { useRecording } from '#/media/record-buttons/use-recording';
import { SHEEN } from '#/media/record-buttons/WrapToast';
import { AnimationPlayer } from '#/platform/drawing/animation-player';
import { trackingScreen } from '#/services/tracking';
import { appEndPoints } from '#/store/app-requests/endpoints';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

export interface MicComponent2Handle extends MicLottieHandle {
  /** Ends a take and drops it: neither `onRecordFinish` nor `handleRecordError` hears of it. */
  handleStopNow: () => void;
}

type Looks = Pick<MicLottieProps, 'bgToast' | 'colorTextToast' | 'imgMicStyle' | 'wrapShadow'>;

interface Props extends Looks {
  ref?: Ref<MicComponent2Handle>;
  /** A take begins: the microphone is about to be opened. */
  onMicPressCustom?: () => void;
  /** The address of the finished WAV file. */
  onRecordFinish: (uri: string) => void;
  /** In its place, where there is none: the microphone did not open, or gave no sound. */
  handleRecordError?: () => void;
  /** True when a take begins, false when it has ended, however it did. */
  onStatusRecordingChange?: (isRecording: boolean) => void;
  /** No take begins. One that is under way can still be stopped. */
  isDisable?: boolean;
  /** Presses that follow each other too closely are dropped. */
  isSingleAction?: boolean;
  renderContentLeft?: () => ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
}

const IDLE: MicButton = { state: 'idle', startedAt: 0 };

const WAVE = (
  <AnimationPlayer
    autoPlay
    source={AnimationRegistry.mic}
    style={{ width: ratioW(100), height: ratioW(50) }}
  />
);

/** Records a turn of a chat: one press begins it, the next hands over the file. */
export function MicComponent2({
  ref,
  onMicPressCustom,
  onRecordFinish,
  handleRecordError,
  onStatusRecordingChange,
  isDisable = false,
  isSingleAction = true,
  renderContentLeft,
  containerStyle,
  bgToast = SHEEN,
  colorTextToast = CommonColors.white,
  ...looks
}: Props) {
  const [button, send] = useReducer(micButton, IDLE);
  const isRecording = button.state === 'starting' || button.state === 'recording';
  const { singleAction } = useSingleAction();
  const toasts = useRef<MicLottieHandle>(null);

  useRecording(button, send, {
    onStatusRecordingChange,
    onRecordingComplete: onRecordFinish,
    onRecordingFail: handleRecordError,
    onRecordingLost: () => onStatusRecordingChange?.(false),
  });

  useEffect(() => trackingScreen(SCREEN_TRACKING.TEST_SPEAKING), []);

  function toggle() {
    if (isRecording) {
      send({ type: 'stop' });
      return;
    }
    appEndPoints.countSpeak().catch(() => {});
    onMicPressCustom?.();
    send({ type: 'start', now: Date.now() });
  }

  useImperativeHandle(ref, () => ({
    handleUpdateToastWaiting: (isWaiting) => toasts.current?.handleUpdateToastWaiting(isWaiting),
    handleStopNow() {
      if (!isRecording) return;
      recorder.cancel();
      send({ type: 'end' });
      onStatusRecordingChange?.(false);
    },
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
        isDisable={button.state === 'stopping' || (isDisable && !isRecording)}
        handlePressMic={() => (isSingleAction ? singleAction(toggle) : toggle())}
      />
    </View>
  );
}
