/*
 * Listens in on two reports of the wrapped button, recording and loading, and shows a bubble for
 * each while it is true. Both reports are still passed on, so the caller notices no difference.
 * The wrapped button must report loading itself, as those built on `useUpload` do.
 */
import { useState, type ComponentType } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { ratioBelow189, ratioH } from '#/theme/scale';

import type { MicProps } from './MicComponent';
import type { UploadProps } from './use-upload';
import { ToastRecording, ToastWaiting } from './WrapToast';

type Reports = Pick<MicProps, 'onStatusRecordingChange'> & UploadProps;

/**
 * Adds bubbles above a record button that uploads its recordings. They say that it is recording, or that the
 * recording is being processed.
 */
export const withToastStatusRecording = <Props extends Reports>(Mic: ComponentType<Props>) =>
  function StatusToastMic({
    wrapContainerStyle,
    ...props
  }: Props & { wrapContainerStyle?: StyleProp<ViewStyle> }) {
    // The callbacks stay in `props` and are spread onto the button too, so the wrapping versions
    // must come after the spread or the bubbles would never show.
    const { onStatusRecordingChange, onChangeLoadingSpeak }: Reports = props;
    const [isRecording, setRecording] = useState(false);
    const [isLoading, setLoading] = useState(false);

    return (
      <View style={[styles.place, wrapContainerStyle]}>
        <Mic
          {...(props as unknown as Props)}
          onStatusRecordingChange={(isOn) => {
            setRecording(isOn);
            onStatusRecordingChange?.(isOn);
          }}
          onChangeLoadingSpeak={(isOn) => {
            setLoading(isOn);
            onChangeLoadingSpeak?.(isOn);
          }}
        />
        {isRecording && <ToastRecording />}
        {isLoading && <ToastWaiting />}
      </View>
    );
  };

/**
 * `wrapContainerStyle` follows this style in the array, so a caller can override the alignment and
 * the margin.
 */
const styles = {
  place: { alignSelf: 'center', marginBottom: ratioBelow189 ? ratioH(16) : ratioH(50) },
} as const;
