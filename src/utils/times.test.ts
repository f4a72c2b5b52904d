import {
  formatSecondToMunite,
  diffTimeHome,
  formatSecondToMinute,
  getTimeOfSentence,
} from './times';

it.each([
  [65, '01:05'],
  [3725, '02:05'],
  [59.6, '01:00'],
  [NaN, '00:00'],
])('shows %p seconds of a player as %p', (seconds, text) =>
  expect(formatSecondToMinute(seconds)).toBe(text),
);

it.each([
  [9, '0:09'],
  [59.6, '1:00'],
  [600, '10:00'],
])('shows %p seconds of a game as %p', (seconds, text) =>
  expect(formatSecondToMunite(seconds)).toBe(text),
);

describe('the time that is left', () => {
  beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 0, 30, 22, 0) }));
  afterEach(() => jest.useRealTimers());

  it.each([
    ['31/01/2026 00:30', { day: '00', hour: '02', minute: '30', second: '00' }],
    ['30/01/2026 22:00:05', { day: '00', hour: '00', minute: '00', second: '05' }],
    ['11/03/2026 22:00', { day: '40', hour: '00', minute: '00', second: '00' }],
    ['30/01/2026 21:59', '00:00:00:00'],
    ['soon', '00:00:00:00'],
  ])('until "%s" is %j', (end, left) => expect(diffTimeHome(end)).toEqual(left));
});

it.each([
  [0, 3000],
  [5, 3000],
  [6, 5000],
  [63, 13000],
  [64, 60000],
  [300, 60000],
  [301, 15000],
])('stops the recording of a text of %p characters after %p ms', (length, time) =>
  expect(getTimeOfSentence('a'.repeat(length))).toBe(time),
);
