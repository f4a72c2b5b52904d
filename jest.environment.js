const PhoneEnvironment = require('@react-native/jest-preset/jest/react-native-env');

/** Milliseconds after which the app takes nothing for recent any more. */
const BETWEEN_TESTS = 86_400_000;

/**
 * Modules outlive a test, and some remember when something last happened, such as the last window. A fake clock
 * begins at the real time, which the clock of the test before has run ahead of: how long that test took would
 * decide how recent its end is. So here time goes on from one test to the next.
 */
module.exports = class extends PhoneEnvironment {
  constructor(...settings) {
    super(...settings);
    const timers = this.fakeTimersModern;
    const { useFakeTimers, useRealTimers } = timers;
    let latest = 0;
    const noteTime = () => {
      latest = Math.max(latest, timers.now());
    };

    timers.useFakeTimers = (config) => {
      noteTime();
      useFakeTimers.call(timers, { now: latest + BETWEEN_TESTS, ...config });
    };
    timers.useRealTimers = () => {
      noteTime();
      useRealTimers.call(timers);
    };
  }
};
