import { act } from '@testing-library/react-native';
import type { ComponentType } from 'react';

import { pressBack } from '#/components/testing/fake-back-button';
import { renderRoute, stack, wait } from '#/components/testing/render-route';
import type { RouteName } from '#/constants/route-names';
import { accounts } from '#/features/account/accounts/feature';
import { learnFeed } from '#/features/course/learn-feed/feature';
import AnswerFlowBRoute from '#/features/onboarding/onboarding-lesson/spoken/AnswerFlowBRoute';
import RightAnswerScreen from '#/features/onboarding/onboarding-lesson/spoken/RightAnswerScreen';
import { transmit } from '#/services/http/transport';
import { navigationRef } from '#/services/navigation';
import { flagSlices } from '#/store/flags';
import { startStore } from '#/store/store';

import { onboarding } from './feature';
import CircularProgressScreen from './path/CircularProgressScreen';
import RegistrationProposalScreenFlowB from './path/RegistrationProposalScreenFlowB';
import QuestionStartScreen from './questions/QuestionStartScreen';

jest.mock('react-native/Libraries/Utilities/BackHandler', () =>
  jest.requireActual('#/components/testing/fake-back-button'),
);
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

beforeAll(() => startStore([{ slices: flagSlices }, accounts, learnFeed, onboarding]));
beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(transmit).mockReturnValue(new Promise(() => {}));
});
afterEach(() => jest.useRealTimers());

it.each<[RouteName, ComponentType, RouteName]>([
  ['QUESTION_START_SCREEN', QuestionStartScreen, 'QUESTION_START_SCREEN'],
  ['ONBOARD_ANSWER_FLOW_B', AnswerFlowBRoute, 'ONBOARD_ANSWER_FLOW_B'],
  ['RIGHT_ANSWER_SCREEN', RightAnswerScreen, 'RIGHT_ANSWER_SCREEN'],
  ['CIRCULAR_PROGRESS_SCREEN', CircularProgressScreen, 'CIRCULAR_PROGRESS_SCREEN'],
  ['REGISTRATION_PROPOSAL_SCREEN_FLOW_B', RegistrationProposalScreenFlowB, 'BOTTOM_TAB'],
])('Back never leaves the app from %s', async (name, Screen, next) => {
  const params = { data: {}, from_onboard: true };
  renderRoute(name, Screen, params);
  const open = (...routes: RouteName[]) =>
    act(() => navigationRef.reset({ routes: routes.map((route) => ({ name: route, params })) }));

  open(name);
  await wait(100);
  expect(pressBack()).toBe(true);
  expect(stack()).toEqual([next]);

  open('START_SCREEN', name);
  await wait(100);
  pressBack();
  expect(stack()).toEqual(['START_SCREEN']);
});
