import { SCREEN_NAME } from '#/constants/route-names';
import { navigate } from '#/services/navigation';

import { listenToLinks, openWaitingLink } from './links';

/**
 * The receiver of links on a phone. It keeps the newest link until it is cleared, and then tells the app. When
 * a link starts the app, nobody is listening yet.
 */
const mockPhone = { kept: null as string | null, listeners: new Set<() => void>() };

jest.mock('expo', () => ({
  requireNativeModule: () => ({
    addListener(_event: string, listener: () => void) {
      mockPhone.listeners.add(listener);
      return { remove: () => mockPhone.listeners.delete(listener) };
    },
  }),
}));
jest.mock('expo-linking', () => ({
  getLinkingURL: () => mockPhone.kept,
  clearInitialURL() {
    mockPhone.kept = null;
  },
}));
jest.mock('#/constants/settings', () => ({ settings: { API_URL: 'https://a.test' } }));
jest.mock('#/services/navigation', () => ({ navigate: jest.fn() }));
jest.mock('./mounted', () => ({
  features: [{ links: { HOME_WORD_SCREEN: () => ({}) } }],
}));

function tapLink() {
  mockPhone.kept = `https://a.test/${SCREEN_NAME.HOME_WORD_SCREEN}`;
  mockPhone.listeners.forEach((tell) => tell());
}

/** Lets the phone forget the link that the app has taken. */
const passSecond = () => jest.advanceTimersByTime(1000);

beforeAll(() => void jest.useFakeTimers());
afterAll(() => jest.useRealTimers());

it('opens each tapped link once, even if the app is mounted again', () => {
  tapLink();
  const stop = listenToLinks();
  expect(navigate).not.toHaveBeenCalled();
  openWaitingLink();
  expect(navigate).toHaveBeenCalledTimes(1);

  passSecond();
  tapLink();
  expect(navigate).toHaveBeenCalledTimes(2);

  stop();
  listenToLinks();
  openWaitingLink();
  expect(navigate).toHaveBeenCalledTimes(2);

  passSecond();
  listenToLinks()();
  tapLink();
  // The screens aren't there yet.
  expect(navigate).toHaveBeenCalledTimes(2);
  openWaitingLink();
  expect(navigate).toHaveBeenCalledTimes(3);
});

it('opens a link again if the scripts restart right after it', () => {
  const { navigate: open } = jest.requireMock('#/services/navigation');
  const start = () =>
    jest.isolateModules(() => {
      jest.doMock('#/services/navigation', () => ({ navigate: open }));
      const links: typeof import('./links') = require('./links');
      links.listenToLinks();
      links.openWaitingLink();
    });
  passSecond();
  jest.mocked(navigate).mockClear();
  tapLink();
  start();
  expect(navigate).toHaveBeenCalledTimes(2);
  passSecond();
  start();
  expect(navigate).toHaveBeenCalledTimes(2);
});
