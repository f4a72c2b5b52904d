import { useEffect, useEffectEvent, useImperativeHandle, type Ref } from 'react';

import { DrawnMic, type DrawnMicProps, type RecogniserHandle } from '../speech/recogniser';

interface Props extends DrawnMicProps {
  ref?: Ref<RecogniserHandle>;
  isRecording: boolean;
  onClose?: () => void;
  /** The device can't say what it hears: another recogniser has to. */
  onError?: () => void;
}

/**
 * The place of a recogniser that needs no server. No device has one yet, which each turn reports at
 * its start.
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
