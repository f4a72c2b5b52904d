import { useEffect, useEffectEvent, useState, type ComponentType } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import type { MicProps } from './MicComponent';
import { RecordingToast } from './RecordingToast';
import { ToastWaiting } from './WrapToast';

interface ToastProps extends MicProps {
  wrapContainerStyle?: StyleProp<ViewStyle>;
  /** The caller is sending the recording. */
  isLoadingSpeak?: boolean;
  /** What became of the recording: true ends the waiting, null leaves things as they are. */
  onRecordingSuccess?: boolean | null;
}

/** Says above a record button what it does; the caller tells what becomes of the recording. */
export const withToast = (Mic: ComponentType<MicProps>) =>
  function ToastMic({
    wrapContainerStyle,
    isLoadingSpeak = false,
    onRecordingSuccess,
    onStatusRecordingChange,
    ...props
  }: ToastProps) {
    const [isRecording, setRecording] = useState(false);
    const [isWaiting, setWaiting] = useState(false);
    useEffect(() => {
      if (onRecordingSuccess !== null) setWaiting(!onRecordingSuccess);
    }, [onRecordingSuccess]);

    // The button says nothing once it is going, yet its host may stay, and waits for the end.
    const leave = useEffectEvent(() => {
      if (isRecording) onStatusRecordingChange?.(false);
    });
    useEffect(() => () => leave(), []);

    return (
      <View style={wrapContainerStyle}>
        <Mic
          {...props}
          onStatusRecordingChange={(isOn) => {
            setRecording(isOn);
            onStatusRecordingChange?.(isOn);
          }}
        />
        {isRecording && <RecordingToast />}
        {(isLoadingSpeak || (isWaiting && !isRecording)) && <ToastWaiting />}
      </View>
    );
  };
