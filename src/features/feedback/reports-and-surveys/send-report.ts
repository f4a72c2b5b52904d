import { showError } from '#/components/toasts/toast-facade';
import { handleReportSuccess } from '#/components/windows/popup-facade';
import { heldBackBy } from '#/services/http/client';
import { isSignedOut } from '#/services/http/session';
import type { Failure } from '#/services/http/types';
import { store } from '#/store/store';

import { buildIssueReportForm, type IssueReport } from './issue-report-form';
import { reportLearnAction } from './requests';

/** It may show on another screen than the one that sent, so it says what has failed. */
function tellFailure(failure: Failure) {
  if (isSignedOut(failure)) return;
  const next = heldBackBy(failure) ? 'chúng mình sẽ tự gửi lại' : 'bạn vui lòng thử lại';
  showError({ title: `Chưa gửi được phản hồi, ${next} nhé!` });
}

/**
 * Sends a report without keeping the learner waiting: what they wrote is nowhere else. It tells how it
 * went also when the screen has gone by then.
 */
export const sendReport = (report: IssueReport, thank: () => void = handleReportSuccess) =>
  void buildIssueReportForm(report).then((data) =>
    store.dispatch(
      reportLearnAction({
        data,
        // No report takes the place of another.
        thing: Math.random(),
        isQuiet: true,
        onSuccess: thank,
        onSentLate: thank,
        onFail: tellFailure,
      }),
    ),
  );
