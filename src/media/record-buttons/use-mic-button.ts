/*
 * Turns presses into events for the `micButton` reducer, whose state then drives everything else.
 * A press either starts a recording, once the permission check calls back, or asks to stop the
 * running one. `useRecording` watches the state and works the recorder, while `useDueEvent` gets
 * the reducer's `due` and the same `send`. The screen and the home key share `press`, so the same
 * conditions hold for both.
 */
import { useEffect, useEffectEvent, useReducer, useRef } from 'react';
import { AppState } from 'react-native';

import { useDueEvent } from '#/hooks/due-event';
import { useRequestPermission } from '#/media/microphone/permission';
import { recorder, RecorderOptions } from '#/media/microphone/recorder';
import { onHomeKeyPress } from '#/platform/input/home-key';
import { newEventLog } from '#/services/tracking';

import { countSpeak } from './count-speak';
import { micButton, newButton } from './mic-button';
import type { MicProps } from './MicComponent';
import { note, noteError, useRecording } from './use-recording';

/**
 * An error is recorded and not thrown, so the caller carries on as if the recorder were set up.
 */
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
  | 'isCounted'
  | 'timeAutoStop'
  | 'onPressCustomMic'
  | 'onStatusRecordingChange'
  | 'onRecordingComplete'
>;

/**
 * The logic of a record button. Connects its states to the permission, the recorder and the timers. A
 * phone's hardware home key presses the button, too.
 */
export function useMicButton({
  isDisabled = false,
  isSleep = true,
  isCounted = true,
  timeAutoStop,
  onPressCustomMic,
  onStatusRecordingChange,
  onRecordingComplete,
}: Options) {
  // `newButton` gets `isSleep` on the first render only. A later change of the prop doesn't reach
  // the state.
  const [button, send] = useReducer(micButton, isSleep, newButton);
  const { state } = button;
  // A ref, because the count is needed only at unmounting and shouldn't cause a render.
  const presses = useRef(0);
  const { handleCheckPermissionBeforeRecord } = useRequestPermission({ onInitRecord });
  useDueEvent(button.due, send);
  useRecording(button, send, { onStatusRecordingChange, onRecordingComplete });

  // 'starting' is missing here on purpose of `press`, which checks it separately: the button still
  // counts as pressable then, but a press does nothing.
  const canPress = !isDisabled && !['hidden', 'holding', 'stopping'].includes(state);

  function start() {
    note('mic_do_start_recorded');
    if (isCounted) countSpeak();
    // The time is read when the permission check calls back, so a wait for the learner's answer
    // doesn't use up the recording's time.
    handleCheckPermissionBeforeRecord(() => send({ type: 'start', now: Date.now(), timeAutoStop }));
  }

  function press() {
    if (!canPress || state === 'starting') return;
    presses.current += 1;
    note('do_press_mic', onPressCustomMic ? 'do_press_mic_custom' : 'do_press_mic_normal');
    // A custom action runs before a start and before a stop. If it throws, the recording still
    // goes ahead.
    try {
      if (onPressCustomMic) onPressCustomMic();
    } catch (error) {
      noteError('mic_do_custom_action_mic_press_error', error, 'mic_do_custom_action_mic_press');
    }
    if (state === 'recording') send({ type: 'pressStop', now: Date.now() });
    else start();
  }

  // The key listener is added once, at mounting. Without the effect event, it would keep the first
  // render's `press` and its old `state`.
  const pressByKey = useEffectEvent(press);

  useEffect(() => {
    const states = AppState.addEventListener('change', (next) => {
      if (next !== 'active') note('mic_do_hanlder_app_state_change');
    });
    const forgetKey = onHomeKeyPress(() => pressByKey());
    return () => {
      states.remove();
      forgetKey();
      note(`mic_do_action_press_mic_times_${presses.current}`);
    };
  }, []);

  return { state, canPress, press };
}
