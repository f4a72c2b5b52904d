import { act, fireEvent, screen } from '@testing-library/react-native';

import { AnimationRegistry } from '#/assets/animations';
import { pressBack } from '#/components/testing/fake-back-button';
import { renderRoute, stack, wait } from '#/components/testing/render-route';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { retention } from '#/features/course/retention/feature';
import { fetchSummarySuccess } from '#/features/course/retention/store/actions';
import { setRoot } from '#/services/navigation';
import { flagSlices } from '#/store/flags';
import { startStore, store } from '#/store/store';

import ComebackScreen from './ComebackScreen';

jest.mock('#/platform/drawing/animation-player');
jest.mock('react-native/Libraries/Utilities/BackHandler', () =>
  jest.requireActual('#/components/testing/fake-back-button'),
);

beforeAll(() => startStore([{ slices: flagSlices }, learnFeed, retention]));
beforeEach(() => {
  jest.useFakeTimers();
  store.dispatch(fetchSummarySuccess({ retentionSummaryBottle: {} }));
});
afterEach(() => jest.useRealTimers());

const loadDrawing = jest.spyOn(AnimationRegistry, 'high_five');

it('leads on after a high five, even if its animation is still loading', async () => {
  loadDrawing.mockReturnValue(new Promise(() => {}));
  renderRoute('COMEBACK_SCREEN', ComebackScreen, {});
  await wait();
  expect(screen.queryByText('Vào học thôi')).toBeNull();
  fireEvent.press(screen.getByLabelText('Đập tay'));
  fireEvent.press(screen.getByText('Vào học thôi'));
  expect(stack()).toEqual(['BOTTOM_TAB', 'WAVE_SCREEN']);
});

it('shows the way on without a high five if the animation can’t be loaded', async () => {
  loadDrawing.mockRejectedValue(new Error('Offline'));
  renderRoute('COMEBACK_SCREEN', ComebackScreen, {});
  await wait();
  expect(screen.getByText('Vào học thôi')).toBeTruthy();
});

it('leads on instead of leaving the app when the learner presses Back', async () => {
  renderRoute('COMEBACK_SCREEN', ComebackScreen, {});
  act(() => setRoot('COMEBACK_SCREEN'));
  await wait();
  pressBack();
  expect(stack()).toEqual(['WAVE_SCREEN']);
});
