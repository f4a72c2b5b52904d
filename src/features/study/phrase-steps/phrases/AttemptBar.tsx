import { useState } from 'react';

import { useSingleAction } from '#/hooks/single-action';
import { NextButton } from '#/media/record-buttons/NextButton';
import { usePressAfter } from '#/media/record-buttons/press-after';
import { ratioW } from '#/theme/scale';
import { capitalizeFirstLetter } from '#/utils/texts';

import { AnswerBar } from '../components/AnswerBar';
import type { HintProps } from '../components/HintButton';
import type { useAttempts } from './use-attempts';

interface Props {
  attempts: ReturnType<typeof useAttempts>;
  hint?: HintProps;
}

/**
 * The bottom padding of a conversation above an `AttemptBar`. It leaves room for the verdict, which is a
 * face with a short text, and for the words that were heard.
 */
export const ABOVE_ATTEMPTS = ratioW(176);

/** The hint button, the record button and "Next", below the face that comments on each attempt. */
export function AttemptBar({ attempts, hint }: Props) {
  const { singleAction } = useSingleAction();
  const [isJudging, setJudging] = useState(false);
  const goOn = usePressAfter(isJudging, attempts.nextPress);
  return (
    <>
      <AnswerBar
        hint={hint}
        caption={capitalizeFirstLetter(attempts.shownAnswer)}
        // Always set, even if it is empty, because a comment moves the caption down, where it covers less of
        // the sentence.
        comment={<>{!attempts.isFaceApart && attempts.feedbackView}</>}
        right={
          attempts.mayGoOn && (
            <NextButton isDisabled={attempts.isRecording} onPress={() => singleAction(goOn)} />
          )
        }
        onStatusRecordingChange={attempts.handleChangeStatusRecord}
        onJudgingChange={setJudging}
        onTake={attempts.afterUserResponse}
      />
      {attempts.isFaceApart && attempts.feedbackView}
    </>
  );
}
