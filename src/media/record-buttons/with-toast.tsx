import { useEffect, useEffectEvent, useState, type ComponentType } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import type { MicProps } from './MicComponent';
import { RecordingToast } from './RecordingToast';
import { ToastWaiting } from './WrapToast';

interface ToastProps extends MicProps {
  wrapContainerStyle?: StyleProp<ViewStyle>;
  /** True while the caller is sending the recording. */
  isLoadingSpeak?: boolean;
  /**
   * Whether the caller has a result for the recording. False, or no value, shows that the recording is being
   * processed. True hides this message, and null leaves it as it is.
   */
  onRecordingSuccess?: boolean | null;
}

/**
 * Adds bubbles above a record button that say what it is doing. The caller sends the recording and says when
 * it has a result.
 */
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

    // The record button reports nothing when it unmounts. Its parent may stay mounted, though, and wait for
    // the end of the recording.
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
