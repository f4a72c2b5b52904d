import { leaveScreen } from '#/components/ScreenContent';
import { ResultFooter } from '#/features/lessons/lesson-results/components/ResultFooter';
import { useLeaveOnce } from '#/hooks/leave-once';

import type { ResultParams } from '../situations';
import { noteAction } from '../ways/note-action';
import type { ConversationSummary } from './requests';
import { TalkResult } from './TalkResult';
import { useWayOn } from './use-way-on';

interface Props {
  talk: Partial<ResultParams>;
  summary: ConversationSummary;
  isFailed: boolean;
  judgeAgain: () => void;
}

/** The result of a talk, with a button to try again and one to go on. */
export function RegularBody({ talk, summary, isFailed, judgeAgain }: Props) {
  const { leave, isWaiting, hasMore } = useWayOn(talk, summary);

  const tryAgain = useLeaveOnce(() => {
    noteAction('click_try_again');
    // After a failure, the same talk is judged again, so that the learner needn't repeat it.
    if (isFailed) judgeAgain();
    else leaveScreen();
  });

  return (
    <TalkResult
      summary={summary}
      isFailed={isFailed}
      source="Quibo_summary"
      buttons={
        <ResultFooter
          text={hasMore ? 'Tiếp tục' : 'Về màn chính'}
          isLoading={isWaiting}
          second={{ text: 'Thử lại', onPress: tryAgain }}
          onPress={leave}
        />
      }
    />
  );
}
