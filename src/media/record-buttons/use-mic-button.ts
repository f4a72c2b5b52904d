import { useEffect, useEffectEvent, useReducer, useRef } from 'react';
import { AppState } from 'react-native';

import { useDueEvent } from '#/hooks/due-event';
import { recorder, RecorderOptions } from '#/media/microphone/recorder';
import { useRequestPermission } from '#/media/microphone/permission';
import { osName } from '#/platform/device';
import { onHomeKeyPress } from '#/platform/input/home-key';
import { monitoring } from '#/services/monitoring';
import { newEventLog } from '#/services/tracking';
import { appEndPoints } from '#/store/app-requests/endpoints';

import type { MicProps } from './MicComponent';
import { isActive, micButton, newButton } from './mic-button';

const note = (name: string, flow = name) =>
  monitoring.addAction(name, {
    service: 'mic',
    interaction_flow: flow,
    source: 'user_behaviour',
  });

const noteError = (name: string, error: unknown, flow = name) =>
  monitoring.addError(name, { error, service: 'mic', interaction_flow: flow });

function onInitRecord() {
  try {
    recorder.init({ ...RecorderOptions, wavFile: 'micrecord.wav' });
  } catch (error) {
    newEventLog('init_mic_error');
    noteError('init_mic_error', error);
  }
}

type Options = Pick<
  MicProps,
  | 'isDisabled'
  | 'isSleep'
  | 'timeAutoStop'
  | 'onPressCustomMic'
  | 'onStatusRecordingChange'
  | 'onRecordingComplete'
>;

/** Joins the button's states to the recorder, the clock, and what else may press or stop it. */
export function useMicButton({
  isDisabled = false,
  isSleep = true,
  timeAutoStop,
  onPressCustomMic,
  onStatusRecordingChange,
  onRecordingComplete,
}: Options) {
  const [button, send] = useReducer(micButton, isSleep, newButton);
  const { state } = button;
  const presses = useRef(0);
  const { handleCheckPermissionBeforeRecord } = useRequestPermission({ onInitRecord });
  useDueEvent(button.due, send);

  const canPress = !isDisabled && !['hidden', 'holding', 'stopping'].includes(state);

  function start() {
    note('mic_do_start_recorded');
    appEndPoints.countSpeak().catch(() => {});
    handleCheckPermissionBeforeRecord(() => send({ type: 'start', now: Date.now(), timeAutoStop }));
  }

  function press() {
    // The microphone is being opened: this press would come to nothing.
    if (!canPress || state === 'starting') return;
    presses.current += 1;
    note('do_press_mic', onPressCustomMic ? 'do_press_mic_custom' : 'do_press_mic_normal');
    try {
      if (onPressCustomMic) onPressCustomMic();
    } catch (error) {
      noteError('mic_do_custom_action_mic_press_error', error, 'mic_do_custom_action_mic_press');
    }
    if (state === 'recording') send({ type: 'pressStop', now: Date.now() });
    else start();
  }

  const reportStart = useEffectEvent(() => onStatusRecordingChange?.(true));
  const end = useEffectEvent((uri?: string) => {
    onStatusRecordingChange?.(false);
    send({ type: 'end' });
    if (uri) onRecordingComplete?.(uri);
  });

  useEffect(() => {
    if (state !== 'starting') return;
    let isHere = true;
    reportStart();
    recorder.start().catch((error) => {
      newEventLog('start_mic_error');
      noteError('mic_do_start_recorded', error);
      if (isHere) end();
    });
    const forget = recorder.onData(() => send({ type: 'sound' }));
    return () => {
      isHere = false;
      forget();
    };
  }, [state]);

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

  const lose = useEffectEvent(() => {
    if (!isActive(button)) return;
    noteError('mic_on_data', 'The microphone fell silent');
    send({ type: 'stop' });
  });
  const pressByKey = useEffectEvent(press);
  const leave = useEffectEvent(() => {
    if (isActive(button)) recorder.cancel();
    note(`mic_do_action_press_mic_times_${presses.current}`);
  });

  useEffect(() => {
    const states = AppState.addEventListener('change', (next) => {
      if (next === 'active') return;
      note('mic_do_hanlder_app_state_change');
      // iOS lets a recording go on.
      if (osName === 'android') send({ type: 'stop' });
    });
    const forgetLoss = recorder.onLost(() => lose());
    const forgetKey = onHomeKeyPress(() => pressByKey());
    return () => {
      states.remove();
      forgetLoss();
      forgetKey();
      leave();
    };
  }, []);

  return { state, canPress, press };
}
