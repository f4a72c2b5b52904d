import { useImperativeHandle, useState, type ComponentProps, type Ref } from 'react';
import { View } from 'react-native';

import { CommonColors } from '#/theme/colors';

import { RecordingToast } from '../record-buttons/RecordingToast';
import { SHEEN, ToastWaiting, WrapToast } from '../record-buttons/WrapToast';
import { useResultBubbles, type ResultBubblesHandle } from '../speak-panel/use-result-bubbles';
import { GlobalMicV2 } from './GlobalMicV2';

interface OnboardMicHandle extends ResultBubblesHandle {
  /**
   * Shows or hides a bubble that says that the recording is being processed. The microphone is disabled
   * while the bubble is shown.
   */
  handleUpdateToastWaiting: (isWaiting: boolean) => void;
}

type MicBar = Extract<ComponentProps<typeof GlobalMicV2>, { speechOffline: true }>;

interface Props extends Omit<MicBar, 'ref' | 'speechOffline' | 'isDisable'> {
  ref?: Ref<OnboardMicHandle>;
  /** The colours of the bubbles: their gradient, and their text. */
  bgToast?: readonly string[];
  colorTextToast?: string;
  /** Shows a bubble during a recording. After a while, the bubble says how to stop. */
  isShowStatusMic?: boolean;
}

/** A mic bar that transcribes a recording, with bubbles above the microphone that say what it is doing. */
export function OnboardMicComponent({
  ref,
  bgToast = SHEEN,
  colorTextToast = CommonColors.white,
  isShowStatusMic = true,
  onWatingData,
  ...bar
}: Props) {
  const { isRecording } = bar;
  const [isWaiting, setWaiting] = useState(false);
  const { handle, hasGuide, bubbles } = useResultBubbles();
  useImperativeHandle(ref, () => ({ ...handle, handleUpdateToastWaiting: setWaiting }));
  const look = { colors: bgToast, colorTextToast };

  return (
    <View style={{ alignItems: 'center' }}>
      {/* Without `speechOffline`, the bar would score a given text instead of transcribing the speech. */}
      <GlobalMicV2
        {...bar}
        speechOffline
        isDisable={isWaiting}
        onWatingData={(isOn) => {
          setWaiting(isOn);
          onWatingData?.(isOn);
        }}
      />
      {isWaiting && <ToastWaiting {...look} />}
      {isRecording && isShowStatusMic && !isWaiting && <RecordingToast {...look} />}
      {!isRecording && hasGuide && <WrapToast {...look} title="Ấn vào mic để trả lời" />}
      {!isRecording && bubbles}
    </View>
  );
}
