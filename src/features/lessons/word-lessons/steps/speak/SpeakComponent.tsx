import { useRef } from 'react';

import { giveUp, reaction, tryAgain } from '#/components/steps/reactions';
import type { SpeechCheckResult } from '#/media/speech/types';

import { RecordBar } from './RecordBar';
import { toPercent } from './tries';

/**
 * The score from which a try is right. It is lower than in the speak step, because the word only has to be
 * recognisable.
 */
const RECOGNISED = 50;
const TRIES = 3;

export interface SpeakComponentProps {
  word?: string;
  /** Called after each recording that was scored. */
  onSpeakFinish: (isRight: boolean, isOutOfTries?: boolean) => void;
  readyForNext?: boolean;
  handleNext?: () => void;
  /** Called when a recording starts and when it ends. */
  onStartRecord?: (isRecording: boolean) => void;
  isMarginBottom?: boolean;
}

/**
 * The answer area of a step in which the learner says the answer. It judges the recordings, and the step
 * decides what follows.
 */
export function SpeakComponent({
  word,
  onSpeakFinish,
  readyForNext = false,
  handleNext,
  onStartRecord,
  isMarginBottom,
}: SpeakComponentProps) {
  const wrongCount = useRef(0);

  function judge({ total_score }: SpeechCheckResult) {
    if (toPercent(total_score) >= RECOGNISED) {
      onSpeakFinish(true);
      return reaction('Đúng rồi bạn ơi', 'praise_1');
    }
    wrongCount.current += 1;
    if (wrongCount.current < TRIES) {
      onSpeakFinish(false);
      return tryAgain('Chưa đúng rồi bạn ơi');
    }
    onSpeakFinish(false, true);
    return giveUp('Sai rồi, thử lại sau nha');
  }

  return (
    <RecordBar
      word={word}
      judge={judge}
      isMarginBottom={isMarginBottom}
      onRecordingChange={onStartRecord}
      onContinue={readyForNext ? () => handleNext?.() : undefined}
    />
  );
}
