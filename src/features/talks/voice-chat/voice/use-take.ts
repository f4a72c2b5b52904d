import { useReducer } from 'react';

import { Sounds } from '#/assets/sounds';
import { useSingleAction as useQuietSingleAction } from '#/hooks/quiet-single-action';
import { playAudio } from '#/media/global-audio';
import { micButton, type MicButton } from '#/media/record-buttons/mic-button';
import { useRecording } from '#/media/record-buttons/use-recording';

export interface TakeProps {
  /** Called when a take begins, just before the microphone is opened. */
  onMicPressCustom?: () => void;
  /** Called with the address of the finished WAV file. */
  onRecordFinish: (uri: string) => void;
  /**
   * Called instead of `onRecordFinish` if there is no file, because the microphone didn't open or was
   * silent.
   */
  handleRecordError?: () => void;
  /** Called with true when a take begins, and with false when it has ended for whatever reason. */
  onStatusRecordingChange?: (isRecording: boolean) => void;
  /** Ignores presses that follow each other too closely. */
  isSingleAction?: boolean;
  /** Plays a short sound after a finished take. The take itself doesn't contain it. */
  hasEndSound?: boolean;
}

const IDLE: MicButton = { state: 'idle', startedAt: 0 };

/**
 * The behaviour of a record button in a talk. The first press starts a take, and the second one ends it and
 * hands over the file.
 */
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
  const { singleAction } = useQuietSingleAction();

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
    /** Set while the file of a finished take is awaited. */
    isStopping: button.state === 'stopping',
    press: () => (isSingleAction ? singleAction(toggle) : toggle()),
    /** Ends a take and discards it. Neither `onRecordFinish` nor `handleRecordError` is called. */
    handleStopNow: drop,
  };
}
