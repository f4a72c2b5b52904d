import { untilConnected } from '#/components/saves/until-connected';
import { showError } from '#/components/toasts/toast-facade';
import { handleReportSuccess } from '#/components/windows/popup-facade';
import { currentSession, isSessionOver, isSignedOut } from '#/services/http/session';
import { toFailure } from '#/store/answer';
import { ask } from '#/store/ask';

import { buildIssueReportForm, type IssueReport, type IssueReportForm } from './issue-report-form';
import { reportLearnAction } from './requests';

/** Milliseconds before each further try. */
const WAITS = [5000, 10_000, 20_000, 40_000];

/** By then the learner has gone on, and what they wrote is nowhere else: it is sent until it arrives. */
async function deliver(form: IssueReportForm) {
  const session = currentSession();
  for (let tries = 0; ; tries++) {
    const failure = await ask(reportLearnAction, form).then(() => undefined, toFailure);
    if (!failure) return true;
    const wait = WAITS[tries];
    if (wait === undefined || isSignedOut(failure)) throw failure;
    if (tries === 0) {
      showError({ title: 'Chưa gửi được phản hồi, chúng mình sẽ tự gửi lại nhé!' });
    }
    await new Promise((resolve) => setTimeout(resolve, wait));
    await untilConnected();
    // The next learner doesn't speak for this one.
    if (isSessionOver(session)) return false;
  }
}

/** It may show on another screen than the one that sent, so it says what has failed. */
function tellFailure(error: unknown) {
  if (isSignedOut(toFailure(error))) return;
  showError({ title: 'Chưa gửi được phản hồi, bạn vui lòng thử lại nhé!' });
}

/**
 * Sends a report without keeping the learner waiting. Unlike a screen's own request, it tells how
 * it went also when the screen has gone by then.
 */
export const sendReport = (report: IssueReport, thank: () => void = handleReportSuccess) =>
  void buildIssueReportForm(report)
    .then(deliver)
    .then((hasArrived) => hasArrived && thank(), tellFailure);
