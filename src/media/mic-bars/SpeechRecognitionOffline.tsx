import { useEffect, useEffectEvent, useImperativeHandle, type Ref } from 'react';

import { DrawnMic, type DrawnMicProps, type RecogniserHandle } from '../speech/recogniser';

interface Props extends DrawnMicProps {
  ref?: Ref<RecogniserHandle>;
  isRecording: boolean;
  onClose?: () => void;
  /** Called when the device can't recognise speech, so that the caller can switch to another recogniser. */
  onError?: () => void;
}

/**
 * A placeholder for speech recognition on the device, which the app doesn't have yet. It calls `onError` as
 * soon as a recording should start.
 */
export function SpeechRecognitionOffline({
  ref,
  isRecording,
  onClose,
  onError,
  customRender,
}: Props) {
  const giveUp = useEffectEvent(() => onError?.());
  useEffect(() => {
    if (isRecording) giveUp();
  }, [isRecording]);

  const stop = () => onClose?.();
  useImperativeHandle(ref, () => ({ handleStopCustom: stop }));

  return <DrawnMic customRender={customRender} stopRecording={stop} />;
}
