import { useImperativeHandle, useState, type ComponentProps, type Ref } from 'react';
import { View } from 'react-native';

import { CommonColors } from '#/theme/colors';

import { RecordingToast } from '../record-buttons/RecordingToast';
import { SHEEN, ToastWaiting, WrapToast } from '../record-buttons/WrapToast';
import { useResultBubbles, type ResultBubblesHandle } from '../speak-panel/use-result-bubbles';
import { GlobalMicV2 } from './GlobalMicV2';

export interface OnboardMicHandle extends ResultBubblesHandle {
  /** Says that the recording is being judged, and takes no press meanwhile. */
  handleUpdateToastWaiting: (isWaiting: boolean) => void;
}

type MicBar = Extract<ComponentProps<typeof GlobalMicV2>, { speechOffline: true }>;

interface Props extends Omit<MicBar, 'ref' | 'speechOffline' | 'isDisable'> {
  ref?: Ref<OnboardMicHandle>;
  /** The gradient and the text of what it says. */
  bgToast?: readonly string[];
  colorTextToast?: string;
  /** Says that it records, and after a while how to stop. */
  isShowStatusMic?: boolean;
}

/** A mic bar that gives the words of a recording, and says above the microphone what it does. */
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
      {/* The other recogniser only scores a given text, and hears no words. */}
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
