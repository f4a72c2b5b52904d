import { debounce } from './timing';

describe('debounce', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  /**
   * Calls a debounced action three times, 100 ms apart, and once more later. Returns when the action ran,
   * and with what.
   */
  function run(isImmediate: boolean) {
    const start = Date.now();
    const runs: [number, string][] = [];
    const call = debounce(
      (text: string) => runs.push([Date.now() - start, text]),
      200,
      isImmediate,
    );
    for (const text of ['a', 'b', 'c']) {
      call(text);
      jest.advanceTimersByTime(100);
    }
    jest.advanceTimersByTime(1000);
    call('d');
    jest.advanceTimersByTime(1000);
    return runs;
  }

  it('runs after the last call of a burst, with its arguments', () => {
    expect(run(false)).toEqual([
      [400, 'c'],
      [1500, 'd'],
    ]);
  });

  it('runs at the first call of a burst if it is immediate', () => {
    expect(run(true)).toEqual([
      [0, 'a'],
      [1300, 'd'],
    ]);
  });
});
