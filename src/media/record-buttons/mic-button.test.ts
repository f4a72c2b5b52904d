/*
 * Tests the reducer without a component or real timers. `run` plays a script of timed events on a
 * simulated clock, fires the button's own `due` events as a timer would, and returns the changes
 * of state as one string to compare.
 */
import { micButton, newButton, type MicEvent } from './mic-button';

/**
 * Sends these events to a button. Returns the states that the button enters, each with its time in
 * milliseconds.
 */
function run(events: [at: number, event: MicEvent][], isSleep = true) {
  let button = newButton(isSleep);
  let due = button.due;
  let dueAt = due?.after ?? 0;
  const seen = [`0 ${button.state}`];
  // The clock moves in steps of 50 ms, so an event or a `due` at any other time would never
  // happen.
  for (let now = 0; now <= 20_000; now += 50) {
    const happening = events.filter(([at]) => at === now).map(([, event]) => event);
    if (due && now === dueAt) happening.push(due.event);
    for (const event of happening) {
      const { state } = button;
      button = micButton(button, event);
      if (button.state !== state) seen.push(`${now} ${button.state}`);
      // Timers are told apart by identity, so a new object restarts the countdown even with equal
      // contents. The reducer relies on this when sound arrives: with 3000 ms and a first sound at
      // 4000, the stop comes at 7000, not at 5000.
      if (button.due === due) continue;
      due = button.due;
      dueAt = now + (due?.after ?? 0);
    }
  }
  // Leaves out the initial "hidden".
  return seen.slice(1).join(', ');
}

const start = (now: number, timeAutoStop?: number): [number, MicEvent] => [
  now,
  { type: 'start', now, timeAutoStop },
];
const pressStop = (now: number): [number, MicEvent] => [now, { type: 'pressStop', now }];
/**
 * Only "sound" makes use of `now`.
 */
const at = (now: number, type: 'sound' | 'stop' | 'end'): [number, MicEvent] => [
  now,
  { type, now },
];

// In the second row, stop is pressed at 2400, 350 ms after the first sound. The remaining 1150 ms
// lead to the stop at 3550, and this timer replaces the automatic one.
it.each([
  ['appears after the learner has had time to read', [], '1900 idle'],
  [
    'delays a stop that comes too early, and ignores presses meanwhile',
    [start(2000, 5000), at(2050, 'sound'), pressStop(2400), pressStop(2600), at(3600, 'end')],
    '1900 idle, 2000 starting, 2050 recording, 2400 holding, 3550 stopping, 3600 idle',
  ],
  [
    'stops at once when pressed after the minimum length',
    [start(2000, 7000), at(2050, 'sound'), pressStop(7000), at(7050, 'end')],
    '1900 idle, 2000 starting, 2050 recording, 7000 stopping, 7050 idle',
  ],
  [
    'stops automatically, with the time counted from the first sound',
    [start(2000, 3000), at(4000, 'sound'), at(7050, 'end')],
    '1900 idle, 2000 starting, 4000 recording, 7000 stopping, 7050 idle',
  ],
  [
    'stops automatically when no sound comes',
    [start(2000, 3000), at(5050, 'end')],
    '1900 idle, 2000 starting, 5000 stopping, 5050 idle',
  ],
  [
    'can record again after the microphone could not be opened',
    [start(2000, 3000), at(2050, 'end'), start(2100), at(2150, 'sound')],
    '1900 idle, 2000 starting, 2050 idle, 2100 starting, 2150 recording',
  ],
  [
    'ignores a second start, and a stop without a recording',
    [at(1950, 'stop'), start(2000), start(2050, 100), at(2100, 'stop'), at(2150, 'stop')],
    '1900 idle, 2000 starting, 2100 stopping',
  ],
])('%s', (_, events, expected) => {
  expect(run(events)).toBe(expected);
});

it('appears soon when there is nothing to read', () => {
  expect(run([], false)).toBe('100 idle');
});
