import { useDispatch } from 'react-redux';

import { hideLoading, showLoading } from '#/components/loaders/loading-facade';
import { whenUncovered } from '#/components/windows/window-stack';
import { openHomeOf } from '#/features/account/way-in/enter-app';
import { onboardingRouteOf } from '#/features/account/way-in/home-route';
import type { LevelListResponse } from '#/features/account/way-in/levels';
import { getLevelAction } from '#/features/account/way-in/requests';
import { useFlows } from '#/features/course/learn-feed/flows';
import { showNavigationBottomBar } from '#/platform/drawing/navigation-bar';
import type { Failure } from '#/services/http/types';
import { markFront } from '#/services/in-front';
import { goBack, openLearnHome, replace, setRoot } from '#/services/navigation';
import type { RequestPayload } from '#/store/answer';
import { store } from '#/store/store';
import { useRequest } from '#/store/use-request';
import { soon } from '#/utils/timing';

import { nextScreen, type WaysOn } from './next-screen';
import type { RetentionSummary } from './records';
import { requestEndFlow } from './requests';

/** The records that the return flow can begin with. The flow begins with the first one that exists. */
const BEGINNINGS: WaysOn = [
  'speakSummary',
  'dailyRetentionSummary',
  'weeklySummaryBottle',
  'retentionSummaryBottle',
];

/** A way on. It receives the failure if the return flow couldn't be loaded. */
type Step = (failure?: Failure) => void;

/**
 * Replaces the current screen with the first screen of the return flow, as soon as no window is open above
 * it. If the flow has nothing to show or can't be loaded, `onNext` runs instead, or `fallback` if there is
 * no `onNext`.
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

/**
 * Leads from the end of a lesson into the return flow: the screens that sum up the learner's day, set a goal
 * for coming back, and ask for their mood.
 */
export function useGoRetentionFlow(fallback: Step = goBack) {
  const { isRetentionFlow: isOn } = useFlows();
  const [endFlow, isFindingFlow] = useRequest(requestEndFlow);

  return {
    isRetentionFlow: () => isOn,
    goToRetentionFlow: (onNext?: Step) => leadIntoFlow(endFlow, onNext, fallback),
    isFindingFlow,
  };
}

/** Like `useGoRetentionFlow`, for a lesson whose own screen may have closed already. */
export function goToRetentionFlow(onNext?: Step) {
  leadIntoFlow((payload) => store.dispatch(requestEndFlow(payload)), onNext, goBack);
}

/**
 * Opens the onboarding and closes all other screens. Otherwise, closing the onboarding would lead back to
 * the screen that the learner has just left.
 */
const openOnlyOnboarding = (level?: LevelListResponse) => setRoot(onboardingRouteOf(level));

/**
 * Leads to the Learn home, or into the onboarding if the learner hasn't completed that. `onGoHome` may be
 * passed to another screen as its `onNext`, so it works from whichever screen is open when it is called.
 */
export function useGoHome() {
  const dispatch = useDispatch();

  async function onGoHome() {
    const isStillHere = markFront();
    let isAwaited = true;
    showLoading();
    const asked = new Promise<LevelListResponse | undefined>((onSuccess, onFail) =>
      dispatch(
        getLevelAction({
          data: {},
          // The request has a requester of its own, so that no other request for the levels replaces it.
          requester: {},
          // Levels that arrive after the timeout aren't stored, because the learner may have chosen others
          // at home by then.
          isWanted: () => isAwaited,
          onSuccess,
          onFail,
        }),
      ),
    );
    const open = await soon(asked).then(
      // An empty reply doesn't mean that the learner is new, so it must not lead into the onboarding.
      (level) => () => (level ? openHomeOf(level, openOnlyOnboarding) : openLearnHome()),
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
