import { useReducer } from 'react';

import { Sounds } from '#/assets/sounds';
import { useSingleAction } from '#/hooks/quiet-single-action';
import { playAudio } from '#/media/global-audio';
import { micButton, type MicButton } from '#/media/record-buttons/mic-button';
import { useRecording } from '#/media/record-buttons/use-recording';

export interface TakeProps {
  /** A take begins: the microphone is about to be opened. */
  onMicPressCustom?: () => void;
  /** The address of the finished WAV file. */
  onRecordFinish: (uri: string) => void;
  /** In its place, where there is none: the microphone did not open, or gave no sound. */
  handleRecordError?: () => void;
  /** True when a take begins, false when it has ended, however it did. */
  onStatusRecordingChange?: (isRecording: boolean) => void;
  /** Presses that follow each other too closely are dropped. */
  isSingleAction?: boolean;
  /** A finished take is followed by a short sound, which it doesn't hold itself. */
  hasEndSound?: boolean;
}

const IDLE: MicButton = { state: 'idle', startedAt: 0 };

/** What every button does that records a turn: one press begins it, the next hands over the file. */
export function useTake({
  onMicPressCustom,
  onRecordFinish,
  handleRecordError,
  onStatusRecordingChange,
  isSingleAction = true,
  hasEndSound = false,
}: TakeProps) {
  const [button, send] = useReducer(micButton, IDLE);
  const isRecording = button.state === 'starting' || button.state === 'recording';
  const { singleAction } = useSingleAction();

  const { drop } = useRecording(button, send, {
    onStatusRecordingChange,
    onRecordingComplete(uri) {
      if (hasEndSound) playAudio(Sounds.end_record);
      onRecordFinish(uri);
    },
    onRecordingFail: handleRecordError,
    onRecordingLost: () => onStatusRecordingChange?.(false),
  });

  function toggle() {
    if (isRecording) {
      send({ type: 'stop' });
      return;
    }
    onMicPressCustom?.();
    send({ type: 'start', now: Date.now() });
  }

  return {
    isRecording,
    /** The file is on its way. */
    isStopping: button.state === 'stopping',
    press: () => (isSingleAction ? singleAction(toggle) : toggle()),
    /** Ends a take and drops it: neither `onRecordFinish` nor `handleRecordError` hears of it. */
    handleStopNow: drop,
  };
}
