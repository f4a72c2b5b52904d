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
  /** Turning it on starts a recording; only `stopRecording` hands it in. */
  isRecording: boolean;
  /** The answer is in Vietnamese. */
  isVi?: boolean;
  onFinalMessage?: (result: AsrResult) => void;
  /** The recording ends; its words may follow. */
  onClose?: () => void;
  /** True while the words are awaited. */
  onWaitingData?: (isWaiting: boolean) => void;
  /** The words whenever they change, also when they are cleared. */
  userMessage?: (text: string) => void;
}

/** Turns what is said into text once the learner has stopped. */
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
  /** A recording of this component is under way. */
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
  /** The learner may have allowed the microphone since it was asked for here. */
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
      // What was said meanwhile is lost: the learner starts again.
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
      // A later turn may have begun to record meanwhile.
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

  // What was heard before the microphone went, or the learner did, can still be understood.
  const handInEarly = () => void (isOwn.current && stopRecording());
  const lose = useEffectEvent(handInEarly);
  useEffect(() => recorder.onLost(() => lose()), []);
  useStopWhenAway(handInEarly);

  useImperativeHandle(ref, () => ({ handleStopCustom: () => void stopRecording() }));

  return <DrawnMic customRender={customRender} stopRecording={stopRecording} />;
}
