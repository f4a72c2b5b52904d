import { useDispatch } from 'react-redux';

import { hideLoading, showLoading } from '#/components/loaders/loading-facade';
import { whenUncovered } from '#/components/windows/window-stack';
import { openHomeOf } from '#/features/account/way-in/enter-app';
import type { LevelListResponse } from '#/features/account/way-in/levels';
import { getLevelAction } from '#/features/account/way-in/requests';
import { useFlows } from '#/features/course/learn-feed/flows';
import { showNavigationBottomBar } from '#/platform/drawing/navigation-bar';
import type { Failure } from '#/services/http/types';
import { markFront } from '#/services/in-front';
import { goBack, openLearnHome, replace } from '#/services/navigation';
import type { RequestPayload } from '#/store/answer';
import { store } from '#/store/store';
import { useRequest } from '#/store/use-request';
import { soon } from '#/utils/timing';

import { nextScreen, type WaysOn } from './next-screen';
import type { RetentionSummary } from './records';
import { requestEndFlow } from './requests';

/** The flow begins with one of these. Its screens lead to the others. */
const BEGINNINGS: WaysOn = [
  'speakSummary',
  'dailyRetentionSummary',
  'weeklySummaryBottle',
  'retentionSummaryBottle',
];

/** A way on. It is told of the failure when the return flow could not be loaded. */
type Step = (failure?: Failure) => void;

/**
 * The flow's first screen takes the place of the one in front, once no window lies over that; with nothing to
 * show, `onNext` runs.
 */
function leadIntoFlow(
  endFlow: (payload: RequestPayload<void, RetentionSummary>) => void,
  onNext: Step | undefined,
  fallback: Step,
) {
  const isStillHere = markFront();
  const goOn = onNext ?? fallback;
  const arrive = (open: () => void) => whenUncovered(() => isStillHere() && open());
  const found = new Promise<RetentionSummary>((onSuccess, onFail) =>
    endFlow({ onSuccess, onFail }),
  );
  soon(found).then(
    (summary) => {
      const screen = nextScreen(summary, BEGINNINGS);
      arrive(() => (screen ? replace(screen, { onNext }) : goOn()));
    },
    (failure: Failure) => arrive(() => goOn(failure)),
  );
}

/** The way from the end of a lesson into the return flow. */
export function useGoRetentionFlow(fallback: Step = goBack) {
  const { isRetentionFlow: isOn } = useFlows();
  const [endFlow, isFindingFlow] = useRequest(requestEndFlow);

  return {
    isRetentionFlow: () => isOn,
    goToRetentionFlow: (onNext?: Step) => leadIntoFlow(endFlow, onNext, fallback),
    isFindingFlow,
  };
}

/** The same for a lesson whose own screen may have gone already. */
export function goToRetentionFlow(onNext?: Step) {
  leadIntoFlow((payload) => store.dispatch(requestEndFlow(payload)), onNext, goBack);
}

/**
 * The way to the Learn home, or into the onboarding where that is not done. It may be handed on as
 * another screen's `onNext`, so it belongs to the screen that is in front when it is called.
 */
export function useGoHome() {
  const dispatch = useDispatch();

  async function onGoHome() {
    const isStillHere = markFront();
    let isAwaited = true;
    showLoading();
    const asked = new Promise<LevelListResponse>((onSuccess, onFail) =>
      dispatch(
        getLevelAction({
          data: {},
          // Of its own, so that no other request for the levels takes the answer away.
          requester: {},
          // Later the learner may have chosen other levels at home.
          isWanted: () => isAwaited,
          onSuccess,
          onFail,
        }),
      ),
    );
    const open = await soon(asked).then(
      (level) => () => openHomeOf(level),
      () => openLearnHome,
    );
    isAwaited = false;
    hideLoading();
    if (!isStillHere()) return;
    open();
    showNavigationBottomBar();
  }

  return { onGoHome };
}
