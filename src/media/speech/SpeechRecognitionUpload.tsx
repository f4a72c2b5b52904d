import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState, type Ref } from 'react';

import { useWhenAwake } from '#/hooks/timers';
import { micPermission } from '#/platform/microphone/mic-permission';
import { useRequest } from '#/store/use-request';

import { handleCheckPermission } from '../microphone/check-permission';
import { recorder, RecorderOptions } from '../microphone/recorder';
import {
  DrawnMic,
  useDropUnderWindow,
  useStopWhenAway,
  type DrawnMicProps,
  type RecogniserHandle,
} from './recogniser';
import { packRecording } from './recording-form';
import { speechToText, speechToTextVi } from './requests';
import type { AsrResult } from './types';

const FILE = 'test.wav';

interface Props extends DrawnMicProps {
  ref?: Ref<RecogniserHandle>;
  /**
   * Setting this to true starts a recording. To send the recording, call `stopRecording`. Setting this to
   * false before that discards it.
   */
  isRecording: boolean;
  /** The learner answers in Vietnamese. */
  isVi?: boolean;
  onFinalMessage?: (result: AsrResult) => void;
  /**
   * Called when the recording has ended, or couldn't start. After a recording, its transcript may follow.
   */
  onClose?: () => void;
  /**
   * Called with true when the wait for the transcript begins, and with false when it ends. Also called with
   * false when a recording starts, and when a window interrupts one.
   */
  onWaitingData?: (isWaiting: boolean) => void;
  /** Called with the transcript whenever it changes, also when it is cleared. */
  userMessage?: (text: string) => void;
}

/** Records the learner and transcribes the recording once they stop. */
export function SpeechRecognitionUpload({
  ref,
  isRecording,
  isVi = false,
  onFinalMessage,
  onClose,
  onWaitingData,
  userMessage,
  customRender,
}: Props) {
  const [isPermitted, setPermitted] = useState(false);
  const text = useRef<string>(undefined);
  /** True while the recorder is recording for this component. */
  const isOwn = useRef(false);
  const whenAwake = useWhenAwake();
  const [transcribe] = useRequest(isVi ? speechToTextVi : speechToText);

  function changeText(next: string) {
    if (next === text.current) return;
    text.current = next;
    userMessage?.(next);
  }
  const clearText = useEffectEvent(() => changeText(''));

  function note(isGranted: boolean) {
    if (isGranted) setPermitted(true);
    return isGranted;
  }
  const askPermission = (isPressed: boolean) =>
    handleCheckPermission(micPermission, isPressed).then(note, () => false);
  /**
   * Reads the permission again without asking for it, because the learner may have allowed the microphone
   * elsewhere in the meantime.
   */
  const isAllowedMeanwhile = () =>
    micPermission.read().then(
      (status) => note(status === 'granted'),
      () => false,
    );

  const isUnderWindow = useDropUnderWindow(() => {
    if (!isOwn.current) return;
    isOwn.current = false;
    recorder.cancel();
    onClose?.();
    onWaitingData?.(false);
  });

  const askEarly = useEffectEvent(() => void askPermission(false));
  useEffect(() => askEarly(), []);
  useEffect(() => {
    if (isPermitted) recorder.init({ ...RecorderOptions, wavFile: FILE });
  }, [isPermitted]);

  const begin = useEffectEvent(async (isWanted: () => boolean) => {
    if (!isPermitted && !(await isAllowedMeanwhile())) {
      await askPermission(true);
      // Ends the attempt even if the learner has just allowed the microphone. What they said before that
      // wasn't recorded, so they have to start again.
      if (isWanted()) onClose?.();
      return;
    }
    if (!isWanted()) return;
    if (isUnderWindow()) {
      onClose?.();
      return;
    }
    isOwn.current = true;
    try {
      await recorder.start();
      if (onWaitingData) onWaitingData(false);
    } catch {
      // A later attempt may already be recording, and must not be closed.
      if (!isWanted()) return;
      isOwn.current = false;
      onClose?.();
    }
  });
  useEffect(() => {
    clearText();
    if (!isRecording) return undefined;
    let isWanted = true;
    void begin(() => isWanted);
    return () => {
      isWanted = false;
      if (isOwn.current) recorder.cancel();
      isOwn.current = false;
    };
  }, [isRecording]);

  async function stopRecording() {
    const isRecorded = isOwn.current;
    isOwn.current = false;
    onClose?.();
    if (!isRecorded) return;

    const endWaiting = () => onWaitingData?.(false);
    onWaitingData?.(true);
    try {
      const uri = await recorder.stop();
      transcribe({
        data: await packRecording(uri, 'audio-file', FILE),
        onSuccess: ({ audio_url, audio_script }) =>
          whenAwake(() => {
            onFinalMessage?.({ audio_url, result: { offline: audio_script } });
            endWaiting();
            changeText(audio_script);
          }),
        onFail: () => whenAwake(endWaiting),
      });
    } catch {
      endWaiting();
    }
  }

  // Sends what was recorded before the microphone was lost or the learner left. It can still be transcribed.
  const handInEarly = () => void (isOwn.current && stopRecording());
  const lose = useEffectEvent(handInEarly);
  useEffect(() => recorder.onLost(() => lose()), []);
  useStopWhenAway(handInEarly);

  useImperativeHandle(ref, () => ({ handleStopCustom: () => void stopRecording() }));

  return <DrawnMic customRender={customRender} stopRecording={stopRecording} />;
}
