import { useSingleAction } from '#/hooks/single-action';
import { NextButton } from '#/media/record-buttons/NextButton';
import { capitalizeFirstLetter } from '#/utils/texts';

import { AnswerBar } from '../components/AnswerBar';
import type { HintProps } from '../components/HintButton';
import type { useAttempts } from './use-attempts';

interface Props {
  attempts: ReturnType<typeof useAttempts>;
  hint?: HintProps;
}

/** Hint, record button and "Next", under the face that comments on each attempt. */
export function AttemptBar({ attempts, hint }: Props) {
  const { singleAction } = useSingleAction();
  return (
    <>
      <AnswerBar
        hint={hint}
        caption={capitalizeFirstLetter(attempts.shownAnswer)}
        right={
          attempts.mayGoOn && (
            <NextButton
              isDisabled={attempts.isRecording}
              onPress={() => singleAction(attempts.nextPress)}
            />
          )
        }
        onStatusRecordingChange={attempts.handleChangeStatusRecord}
        onTake={attempts.afterUserResponse}
      />
      {attempts.feedbackView}
    </>
  );
}
