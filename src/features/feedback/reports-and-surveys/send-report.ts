import { showError } from '#/components/toasts/toast-facade';
import { handleReportSuccess } from '#/components/windows/popup-facade';
import { isSignedOut } from '#/services/http/session';
import type { Failure } from '#/services/http/types';
import { store } from '#/store/store';

import { buildIssueReportForm, type IssueReport } from './issue-report-form';
import { reportLearnAction } from './requests';

/** The error toast says what has failed, because the learner may be on another screen by now. */
function tellFailure(failure: Failure) {
  if (isSignedOut(failure)) return;
  const next = failure.isSentLater ? 'chúng mình sẽ tự gửi lại' : 'bạn vui lòng thử lại';
  showError({ title: `Chưa gửi được phản hồi, ${next} nhé!` });
}

/**
 * Sends a report in the background, so that the learner doesn't have to wait. A message says whether it has
 * arrived, even if the screen has closed by then.
 */
export const sendReport = (report: IssueReport, thank: () => void = handleReportSuccess) =>
  void buildIssueReportForm(report).then((data) =>
    store.dispatch(
      reportLearnAction({
        data,
        // Each report has a random `thing`, so that it never replaces another report that is still unsent.
        thing: Math.random(),
        isQuiet: true,
        onSuccess: thank,
        onSentLate: thank,
        onFail: tellFailure,
      }),
    ),
  );
