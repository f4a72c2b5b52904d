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

/** How a talk went, with a second try and the way on. */
export function RegularBody({ talk, summary, isFailed, judgeAgain }: Props) {
  const { leave, isWaiting, hasMore } = useWayOn(talk, summary);

  const tryAgain = useLeaveOnce(() => {
    noteAction('click_try_again');
    // After a failure the same talk is judged again: the learner needn't talk once more.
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
