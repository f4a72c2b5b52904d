import { useState } from 'react';

import { LeadHome, screen } from '#/components/screen';
import { SCREEN_NAME } from '#/constants/route-names';
import { savePopup } from '#/features/course/learn-feed/save-popup';
import { inviteToSurvey } from '#/features/feedback/reports-and-surveys/hosted-form/invitation';
import { openRoadHome } from '#/features/talks/ai-tutor/ways/homes';
import { useLeadOn } from '#/hooks/lead-on';
import { useLeaveOnce } from '#/hooks/leave-once';
import { pop, replace } from '#/services/navigation';
import { useReply } from '#/store/use-reply';
import type { Id } from '#/utils/id';

import type { ExamResultParams } from '../route-params';
import { ExamResult } from './ExamResult';
import { getExamResult, getSummaryTest } from './requests';

/**
 * Returns a function that runs an action at the first press on any of the result's buttons, and ignores all
 * later presses.
 */
const useWays = () => useLeaveOnce((go: () => void) => go());

/**
 * The result of a test that has just ended. "Quay về" ("Back") skips the screen below, which shows the
 * test's rules.
 */
function FreshResult({
  conversation_id,
  level_test_id,
}: {
  conversation_id: Id;
  level_test_id?: Id;
}) {
  const result = useReply(getSummaryTest, { conversation_id, level_test_id });
  const [isAsked, setAsked] = useState(false);
  const leave = useWays();
  const goBack = () => leave(() => pop(2));

  const { survey_url: link, type } = result.reply?.survey ?? {};
  useLeadOn(!!link && !isAsked, () => {
    setAsked(true);
    if (inviteToSurvey({ link }) && type) savePopup(type).catch(() => {});
  });

  return (
    <ExamResult
      result={result}
      onLeave={goBack}
      pale={{ text: 'Học thêm', onPress: () => leave(openRoadHome) }}
      main={{ text: 'Quay về', onPress: goBack }}
    />
  );
}

function StoredResult({ summary_id, isGoBack }: { summary_id: Id; isGoBack?: boolean }) {
  const result = useReply(getExamResult, { summary_id });
  const test_id = result.reply?.test_id;
  const leave = useWays();

  return (
    <ExamResult
      result={result}
      pale={{ text: 'Quay về', onPress: () => leave(() => pop(isGoBack ? 1 : 2)) }}
      main={{
        text: 'Kiểm tra lại',
        onPress: () => leave(() => replace(SCREEN_NAME.OUTLINE_TEST_SCREEN, { data: { test_id } })),
      }}
    />
  );
}

/** The result of a spoken test: the one that has just ended, or an earlier one. */
function ExamResultRoute({
  conversation_id,
  level_test_id,
  summary_id,
  isGoBack,
}: ExamResultParams) {
  if (summary_id) return <StoredResult summary_id={summary_id} isGoBack={isGoBack} />;
  if (!conversation_id) return <LeadHome />;
  return <FreshResult conversation_id={conversation_id} level_test_id={level_test_id} />;
}

export default screen(SCREEN_NAME.EXAM_RESULT_SCREEN, ExamResultRoute);
