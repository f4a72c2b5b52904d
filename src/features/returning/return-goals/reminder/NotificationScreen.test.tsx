/*
 * Checks that the reminder screen sends one answer to the server and leads on once, whichever
 * button is pressed. The system's request for permission is mocked, so each test decides what it
 * returns and when.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { renderRoute, wait } from '#/components/testing/render-route';
import { _registerNotify } from '#/features/account/notifications/register';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { retention } from '#/features/course/retention/feature';
import { sent, serve } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { flagSlices } from '#/store/flags';
import { startStore } from '#/store/store';

import NotificationScreen from './NotificationScreen';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/features/account/notifications/register', () => ({ _registerNotify: jest.fn() }));

const onNext = jest.fn();
/**
 * The answers sent so far, in order. Comparing the whole list also catches a second request.
 */
const answers = () => sent().map(({ body }) => body.is_enable_noti);

beforeAll(() => startStore([{ slices: flagSlices }, learnFeed, retention]));
beforeEach(async () => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.mocked(transmit).mockReset();
  renderRoute('RENTENTION_NOTIFICATION_SCREEN', NotificationScreen, { onNext });
  await wait(500);
  serve();
});
afterEach(() => jest.useRealTimers());

it.each([true, false])(
  'tells the server whether notifications are allowed (%s), and leads on',
  async (isAllowed) => {
    // The learner agrees in both cases. Only the system's reply differs, and it is this reply that
    // must reach the server.
    jest.mocked(_registerNotify).mockResolvedValue(isAllowed);
    fireEvent.press(screen.getByText('Bật thông báo'));
    await wait();
    expect(answers()).toEqual([isAllowed]);
    expect(onNext).toHaveBeenCalledTimes(1);
  },
);

it('leads on only once if the learner declines while the system is still asking', async () => {
  let allow: (isAllowed: boolean) => void = () => {};
  // The promise stays open until `allow` is called, as if the system's dialog were still showing.
  jest.mocked(_registerNotify).mockReturnValue(new Promise((resolve) => (allow = resolve)));
  fireEvent.press(screen.getByText('Bật thông báo'));
  fireEvent.press(screen.getByText('Để sau'));
  // The permission comes after the learner has declined. It must neither send a second answer nor
  // lead on again.
  allow(true);
  await wait();
  expect(answers()).toEqual([false]);
  expect(onNext).toHaveBeenCalledTimes(1);
});
