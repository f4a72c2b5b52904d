import { act } from '@testing-library/react-native';

const listeners: (() => boolean)[] = [];

/**
 * Replaces the phone's Back button in tests:
 *
 *     jest.mock('react-native/Libraries/Utilities/BackHandler', () =>
 *       jest.requireActual('#/components/testing/fake-back-button'),
 *     );
 */
export default {
  addEventListener(_name: string, listener: () => boolean) {
    listeners.push(listener);
    return { remove: () => listeners.splice(listeners.indexOf(listener), 1) };
  },
};

/**
 * Presses the Back button. The listener that was added last is called first, as on phones. Returns whether
 * one of them has handled the press.
 */
export function pressBack() {
  let isTaken = false;
  act(() => {
    isTaken = listeners.toReversed().some((listener) => listener());
  });
  return isTaken;
}
