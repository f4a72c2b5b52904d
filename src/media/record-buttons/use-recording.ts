import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { recorder } from '#/media/microphone/recorder';
import { useDropUnderWindow, useStopInBackground } from '#/media/speech/recogniser';
import { monitoring } from '#/services/monitoring';
import { newEventLog } from '#/services/tracking';

import { isActive, type MicButton, type MicEvent } from './mic-button';

export const note = (name: string, flow = name) =>
  monitoring.addAction(name, {
    service: 'mic',
    interaction_flow: flow,
    source: 'user_behaviour',
  });

export const noteError = (name: string, error: unknown, flow = name) =>
  monitoring.addError(name, { error, service: 'mic', interaction_flow: flow });

interface Host {
  /** Called with true when a recording begins, and with false when it has ended or could not begin. */
  onStatusRecordingChange?: (isRecording: boolean) => void;
  /** Called with the address of the finished file. */
  onRecordingComplete?: (uri: string) => void;
  /** Called instead of `onRecordingComplete` if the recorder fails. */
  onRecordingFail?: () => void;
  /** Called when the button unmounts in the middle of a recording, which is lost. */
  onRecordingLost?: () => void;
}

/**
 * Makes the recorder follow the states of a record button. The recording ends when the button unmounts, when
 * another screen or a window opens above it, and, except on iOS, when the app goes to the background.
 */
export function useRecording(
  button: MicButton,
  send: (event: MicEvent) => void,
  { onStatusRecordingChange, onRecordingComplete, onRecordingFail, onRecordingLost }: Host,
) {
  const { state } = button;

  function drop() {
    if (!isActive(button) || state === 'stopping') return;
    recorder.cancel();
    onStatusRecordingChange?.(false);
    send({ type: 'end' });
  }
  // A learner who has already pressed stop keeps the take, however short it is.
  const isUnderWindow = useDropUnderWindow(() =>
    state === 'holding' ? send({ type: 'stop' }) : drop(),
  );

  const mayStart = useEffectEvent(() => !isUnderWindow());
  const reportStart = useEffectEvent(() => onStatusRecordingChange?.(true));
  const end = useEffectEvent((uri?: string) => {
    onStatusRecordingChange?.(false);
    send({ type: 'end' });
    if (uri) onRecordingComplete?.(uri);
    else onRecordingFail?.();
  });

  useEffect(() => {
    if (state !== 'starting') return;
    if (!mayStart()) {
      send({ type: 'end' });
      return;
    }
    let isHere = true;
    reportStart();
    recorder.start().catch((error) => {
      newEventLog('start_mic_error');
      noteError('mic_do_start_recorded', error);
      if (isHere) end();
    });
    const forget = recorder.onData(() => send({ type: 'sound', now: Date.now() }));
    return () => {
      isHere = false;
      forget();
    };
  }, [state, send]);

  useEffect(() => {
    if (state !== 'stopping') return;
    let isHere = true;
    note('mic_do_stop_record');
    recorder.stop().then(
      (uri) => isHere && end(uri),
      (error) => {
        noteError('mic_do_stop_record', error);
        if (isHere) end();
      },
    );
    return () => {
      isHere = false;
    };
  }, [state]);

  const cover = useEffectEvent(drop);
  const isCovered = !useIsFocused();
  useEffect(() => {
    if (isCovered) cover();
  }, [isCovered]);
  // In the background, the recording ends, and what has been said so far is kept.
  useStopInBackground(() => (state === 'starting' ? drop() : send({ type: 'stop' })));

  const lose = useEffectEvent(() => {
    if (!isActive(button)) return;
    noteError('mic_on_data', 'The microphone fell silent');
    send({ type: 'stop' });
  });
  const leave = useEffectEvent(() => {
    if (!isActive(button)) return;
    recorder.cancel();
    onRecordingLost?.();
  });
  useEffect(() => {
    const forgetLoss = recorder.onLost(() => lose());
    return () => {
      forgetLoss();
      leave();
    };
  }, []);

  return {
    /** Discards an unfinished recording. No file is reported. */
    drop,
  };
}
