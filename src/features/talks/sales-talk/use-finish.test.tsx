/*
 * Tests where `useFinish` leads from a sales talk, with and without a survey and inside and
 * outside a plan. A small `Talk` component offers the two actions as buttons and renders the
 * hook's windows, while a real store and navigation stack run beneath it. The outcome is read from
 * the `onNext` and `saveData` mocks or from the stack.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { renderRoute, stack, wait } from '#/components/testing/render-route';
import { updateLearningByChoiceLevel } from '#/features/account/way-in/actions';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { learningPlans } from '#/features/course/learning-plans/feature';
import type { OfPlan } from '#/features/course/learning-plans/of-plan';
import { feedback } from '#/features/feedback/reports-and-surveys/feature';
import { transmit } from '#/services/http/transport';
import { flagSlices } from '#/store/flags';
import { startStore, store } from '#/store/store';

import { useFinish } from './use-finish';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

const STUDY = 'COMMUNICATE_STUDY_SCREEN';
const OWN = 'PLAN_PROPOSAL_SCREEN';
const ENERGY = 'STUDY_PLAN_SCREEN';

const onNext = jest.fn();
const saveData = jest.fn();

/**
 * Mounts a fresh talk, so the hook's memory of having saved starts anew.
 */
async function open(isSurveyDue: boolean, plan: OfPlan) {
  function Talk() {
    const { handleFinish, handleClose, questions } = useFinish(isSurveyDue, {
      onNext,
      saveData,
      ...plan,
    });
    return (
      <>
        <GlobalButton text="Đồng ý" onPress={handleFinish} />
        <GlobalButton text="Đóng" onPress={handleClose} />
        {questions}
      </>
    );
  }
  renderRoute(STUDY, Talk, {}, [plan.fromLearningPlan ? ENERGY : OWN]);
  await wait();
}

/**
 * Takes the first match, because a window may have a button of the same name. The talk's own
 * buttons are rendered before the windows. The wait lets animations and requests run on fake time.
 */
async function press(name: string) {
  fireEvent.press(screen.getAllByRole('button', { name })[0]!);
  await wait(1500);
}

beforeAll(() => startStore([{ slices: flagSlices }, learnFeed, learningPlans, feedback]));
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  // All requests fail, so the survey stays without questions and `savePopup` can't record it.
  // Leaving has to work all the same.
  jest.mocked(transmit).mockResolvedValue({ status: 500, headers: {}, data: null });
  const learning_by_choice_ab_type = 'B';
  store.dispatch(updateLearningByChoiceLevel({ data: { learning_by_choice_ab_type } }));
});
afterEach(() => jest.useRealTimers());

// Pairs each kind of plan with the screen to which stopping the talk must lead back.
describe.each<[OfPlan, string]>([
  [{ fromLearningChoice: true }, OWN],
  [{ fromLearningPlan: true }, ENERGY],
])('in a plan (%j)', (plan, screenOfPlan) => {
  it('lets the lesson decide what comes after a finished talk', async () => {
    await open(false, plan);
    await press('Đồng ý');
    expect(onNext).toHaveBeenCalledWith(undefined);
  });

  // `leave` tells the two cases apart by whether the talk was saved. Finishing saves it, so the
  // survey ends in `onNext`; closing doesn't, so it ends in `backToPlan`.
  it('leads back to the plan after the survey only if the learner has stopped the talk', async () => {
    await open(true, plan);
    await press('Đồng ý');
    await press('Tiếp tục học');
    expect(saveData).toHaveBeenCalledTimes(1);
    expect(onNext).toHaveBeenCalledWith();
    // Removes the first talk, as otherwise its buttons could be found and its saved state would
    // still count.
    act(() => screen.unmount());

    onNext.mockClear();
    await open(true, plan);
    await press('Đóng');
    // The survey's questions haven't loaded, so it can only be skipped.
    await press('Bỏ qua và thoát');
    expect(onNext).not.toHaveBeenCalled();
    expect(stack()).toEqual(['BOTTOM_TAB', screenOfPlan]);
  });
});

it('outside a plan, ends the lesson, or leads home after a survey', async () => {
  await open(false, {});
  await press('Đồng ý');
  // The function is `leaveScreen`, which in a plan is replaced by `undefined`.
  expect(onNext).toHaveBeenCalledWith(expect.any(Function));
  act(() => screen.unmount());

  await open(true, {});
  await press('Đồng ý');
  await press('Tiếp tục học');
  expect(stack()).toEqual(['BOTTOM_TAB']);
});
