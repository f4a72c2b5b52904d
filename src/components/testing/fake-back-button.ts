import { act } from '@testing-library/react-native';

const listeners: (() => boolean)[] = [];

/**
 * For tests, the phone's Back button:
 * `jest.mock('react-native/Libraries/Utilities/BackHandler', () => jest.requireActual('./fake-back-button'))`
 */
export default {
  addEventListener(_name: string, listener: () => boolean) {
    listeners.push(listener);
    return { remove: () => listeners.splice(listeners.indexOf(listener), 1) };
  },
};

/** Asks the listener that came last first, as phones do. Whether the app has kept the press. */
export function pressBack() {
  let isTaken = false;
  act(() => {
    isTaken = listeners.toReversed().some((listener) => listener());
  });
  return isTaken;
}
