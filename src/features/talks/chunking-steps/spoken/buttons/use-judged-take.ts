import { useImperativeHandle, useState, type Ref } from 'react';

import { useTake, type TakeProps } from '#/features/talks/voice-chat/voice/use-take';

export interface JudgedMicHandle {
  /** Whoever got the recording is at it, or done with it. The button turns to waiting by itself. */
  handleUpdateToastWaiting: (isWaiting: boolean) => void;
  /** Ends a take and drops it, without a word to its host. */
  handleStopNow: () => void;
  /** Shows or hides what became of the recording. */
  handleShowStatus: (isShown: boolean, content?: string, isRight?: boolean) => void;
}

export interface JudgedMicProps extends Pick<
  TakeProps,
  'onRecordFinish' | 'onMicPressCustom' | 'handleRecordError'
> {
  ref?: Ref<JudgedMicHandle>;
  /** No take begins. One that is under way can still be stopped. */
  isDisable?: boolean;
  /** A tap beside the button. */
  onClickWithout?: () => void;
  /** Of the bubbles. */
  colorTextToast?: string;
}

/** A take that its host has judged: the button waits for that, and may show the verdict. */
export function useJudgedTake(
  ref: JudgedMicProps['ref'],
  { onRecordFinish, onMicPressCustom, handleRecordError }: JudgedMicProps,
) {
  const [isWaiting, setWaiting] = useState(false);
  const [result, setResult] = useState<{ content?: string; isRight?: boolean }>();
  const { isRecording, isStopping, press, handleStopNow } = useTake({
    hasEndSound: true,
    onMicPressCustom,
    handleRecordError,
    onRecordFinish(uri) {
      setWaiting(true);
      onRecordFinish(uri);
    },
  });

  useImperativeHandle(ref, () => ({
    handleUpdateToastWaiting: setWaiting,
    handleStopNow,
    handleShowStatus: (isShown, content, isRight) =>
      setResult(isShown ? { content, isRight } : undefined),
  }));

  return { isRecording, isProcessing: isStopping || isWaiting, result, press };
}

export const RECORDING = 'đang thu...';
export const PROCESSING = 'đang xử lý...';
