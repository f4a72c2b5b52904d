import { useEffect } from 'react';

import { ScreenContent } from '#/components/ScreenContent';
import { settings } from '#/constants/settings';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { ResultFooter } from '#/features/lessons/lesson-results/components/ResultFooter';
import { Judging } from '#/features/talks/ai-tutor/result/Judging';
import { TalkResult } from '#/features/talks/ai-tutor/result/TalkResult';
import { useSummary } from '#/features/talks/ai-tutor/result/use-summary';
import { useBlockBack } from '#/hooks/back-press';
import { trackingScreen, trackPress } from '#/services/tracking';
import type { Id } from '#/utils/id';

import type { PracticePageProps } from '../page';
import { reflexSummary } from './requests';

const SCREEN = SCREEN_TRACKING.DELI_PRACTICE_FLUENCY_COMPLETE;

const voiceOf = (word: string) =>
  `${settings.SPEECH_SYNTHESIS_URL}/synth?locale=en-US&gender=female&text=${encodeURIComponent(word)}`;

interface Props extends Pick<PracticePageProps<unknown>, 'handleNext' | 'handleClose'> {
  conversation_id?: Id;
}

/** The result of the talk, with the button that continues the lesson. */
export function ReflexSummary({ conversation_id, handleNext, handleClose }: Props) {
  const { summary, isFailed, judgeAgain } = useSummary(reflexSummary, { conversation_id });
  useBlockBack();
  useEffect(() => trackingScreen(SCREEN), []);

  return (
    <ScreenContent isLoading={!summary} waiting={<Judging />}>
      {summary && (
        <TalkResult
          summary={summary}
          isFailed={isFailed}
          showsDetails
          voiceOf={voiceOf}
          onClose={() => {
            handleClose();
            trackPress(SCREEN, 'exit_deli_practice_fluency');
          }}
          buttons={
            <ResultFooter
              text="Tiếp tục"
              second={isFailed && { text: 'Thử lại', onPress: judgeAgain }}
              onPress={() => {
                handleNext();
                trackPress(SCREEN, 'next_deli_practice_fluency');
              }}
            />
          }
        />
      )}
    </ScreenContent>
  );
}
