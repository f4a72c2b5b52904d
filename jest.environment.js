const PhoneEnvironment = require('@react-native/jest-preset/jest/react-native-env');

/**
 * How far the clock is put forward between two tests, in milliseconds. After a day, nothing counts as recent
 * to the app.
 */
const BETWEEN_TESTS = 86_400_000;

/**
 * Makes the fake clock continue from one test to the next, instead of starting at the real time. Modules
 * outlive a test, and some remember when something last happened, for example when a window was last open.
 * If the clock went back, such a time could be in the future, and would wrongly count as recent.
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
