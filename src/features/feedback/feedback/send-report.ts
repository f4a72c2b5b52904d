import { useDispatch } from 'react-redux';

import { showError } from '#/components/toasts/toast-facade';
import { handleReportSuccess } from '#/components/windows/popup-facade';
import { isSignedOut } from '#/services/http/session';
import type { Failure } from '#/services/http/types';
import { toFailure } from '#/store/answer';

import { buildIssueReportForm, type IssueReport } from './issue-report-form';
import { reportLearnAction } from './requests';

/** It may show on another screen than the one that sent, so it says what has failed. */
function tellFailure(failure: Failure) {
  if (isSignedOut(failure)) return;
  showError({ title: 'Chưa gửi được phản hồi, bạn vui lòng thử lại nhé!' });
}

/**
 * Sends a report without keeping the learner waiting. Unlike a screen's own request, it tells how
 * it went also when the screen has gone by then.
 */
export function useSendReport() {
  const dispatch = useDispatch();
  return (report: IssueReport, thank: () => void = handleReportSuccess) =>
    void buildIssueReportForm(report).then(
      (data) =>
        dispatch(reportLearnAction({ data, onSuccess: () => thank(), onFail: tellFailure })),
      (error) => tellFailure(toFailure(error)),
    );
}
