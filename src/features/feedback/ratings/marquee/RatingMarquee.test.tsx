import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderRoute, stack, wait } from '#/components/testing/render-route';
import { flagSlices } from '#/store/flags';
import { startStore } from '#/store/store';

import { handleNewRatingApp } from '../prompt';
import RatingMarquee from './RatingMarquee';

jest.mock('../prompt', () => ({ handleNewRatingApp: jest.fn() }));

beforeAll(() => startStore([{ slices: flagSlices }]));
beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
});
afterEach(() => jest.useRealTimers());

const button = (name: string) => screen.getByRole('button', { name, includeHiddenElements: true });

it('has a button to rate the app and one to leave, which work only once everything is shown', async () => {
  const onBack = jest.fn();
  const data = { button_left: 'Để sau', button_right: 'Đánh giá' };
  renderRoute('RATING_MARQUEE_SCREEN', RatingMarquee, { data, onBack });
  await wait(4000);
  fireEvent.press(button('Để sau'));
  fireEvent.press(button('Đánh giá'));
  expect([handleNewRatingApp, onBack].map((call) => jest.mocked(call).mock.calls)).toEqual([
    [],
    [],
  ]);

  await wait(100);
  fireEvent.press(button('Đánh giá'));
  expect(handleNewRatingApp).toHaveBeenCalledTimes(1);
  expect(stack()).toEqual(['BOTTOM_TAB', 'RATING_MARQUEE_SCREEN']);
  const left = button('Để sau');
  act(() => (fireEvent.press(left), fireEvent.press(left)));
  await wait();
  expect(onBack).toHaveBeenCalledTimes(1);
  expect(stack()).toEqual(['BOTTOM_TAB']);
});
