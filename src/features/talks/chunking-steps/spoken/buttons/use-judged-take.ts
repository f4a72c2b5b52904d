import { useImperativeHandle, useState, type Ref } from 'react';

import { useTake, type TakeProps } from '#/features/talks/voice-chat/voice/use-take';

export interface JudgedMicHandle {
  /**
   * Sets whether the take is still being judged. After each take, the button waits until this is called with
   * false.
   */
  handleUpdateToastWaiting: (isWaiting: boolean) => void;
  /** Ends a take and discards it. No callback is called. */
  handleStopNow: () => void;
  /** Shows or hides the verdict: what was recognised, and whether it was right. */
  handleShowStatus: (isShown: boolean, content?: string, isRight?: boolean) => void;
}

export interface JudgedMicProps extends Pick<
  TakeProps,
  'onRecordFinish' | 'onMicPressCustom' | 'handleRecordError'
> {
  ref?: Ref<JudgedMicHandle>;
  /** Whether no new take can begin. A take that has begun can still be stopped. */
  isDisable?: boolean;
  /** Called when the learner taps beside the button. */
  onClickWithout?: () => void;
  /** The colour of the text in the bubbles. */
  colorTextToast?: string;
}

/**
 * The behaviour of record buttons whose parent judges each take. After a take, the button waits for the
 * parent, and can then show the verdict.
 */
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
