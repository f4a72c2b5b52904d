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

it('opens each tapped link once, even if the app is mounted again', () => {
  tapLink();
  const stop = listenToLinks();
  expect(navigate).not.toHaveBeenCalled();
  openWaitingLink();
  expect(navigate).toHaveBeenCalledTimes(1);

  tapLink();
  expect(navigate).toHaveBeenCalledTimes(2);

  stop();
  listenToLinks();
  tapLink();
  // The screens aren't there yet.
  expect(navigate).toHaveBeenCalledTimes(2);
  openWaitingLink();
  expect(navigate).toHaveBeenCalledTimes(3);
});
