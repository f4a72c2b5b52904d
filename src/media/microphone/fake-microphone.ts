import type { Listening, microphone as real } from '#/platform/microphone/microphone';

/** A microphone for tests. It hears the samples that the test passes to `say`. */
export const fake = {
  listening: undefined as Listening | undefined,
  /** Called when the microphone opens. Tests replace it to delay the opening or make it fail. */
  opening: async () => {},
  /** Called when the microphone closes. Tests replace it to delay the closing. */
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
