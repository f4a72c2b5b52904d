import type { Listening, microphone as real } from '#/platform/microphone/microphone';

/** For tests: a microphone that hears what the test says. */
export const fake = {
  listening: undefined as Listening | undefined,
  /** What opening it ends in. */
  opening: async () => {},
  /** The same for closing it. */
  closing: async () => {},
  say: (...samples: number[]) =>
    fake.listening?.onSound({ samples: Int16Array.from(samples), rate: 16_000, channels: 1 }),
  reset() {
    fake.listening = undefined;
    fake.opening = async () => {};
    fake.closing = async () => {};
  },
};

export const microphone: typeof real = {
  prepare() {},
  async open(_rate, listening) {
    await fake.opening();
    if (fake.listening) throw new Error('The microphone was opened twice');
    fake.listening = listening;
    return async () => {
      await fake.closing();
      fake.listening = undefined;
    };
  },
};
