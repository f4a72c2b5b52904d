import { presenceOf } from './presence';
import { dayLabel, timeLabel } from './times';

/** A Sunday, in local time. */
const NOW = new Date(2026, 11, 27, 13, 5);

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

const ago = (ms: number) => new Date(NOW.getTime() - ms).toISOString();

beforeAll(() => jest.useFakeTimers({ now: NOW }));
afterAll(() => jest.useRealTimers());

it.each([
  ['2026-12-27 13:05:00', '13:05'],
  [ago(47 * HOUR), '14:05'],
  [ago(3 * DAY), 'Th 5'],
  [ago(7 * DAY), 'Chủ Nhật'],
  [ago(8 * DAY), '19 thg 12'],
  ['soon', ''],
])('labels a message from %s with "%s"', (time, label) => {
  expect(timeLabel(time)).toBe(label);
});

it.each([
  ['2026-03-05T10:00:00', '5 tháng 03'],
  ['2025-03-05T10:00:00', '5 tháng 3, 2025'],
])('labels the day %s with "%s"', (time, label) => {
  expect(dayLabel(time)).toBe(label);
});

it.each([
  ['online', 'online', 'online'],
  [undefined, undefined, undefined],
  [ago(5 * SECOND), 'online', '1 phút'],
  [ago(30 * SECOND), '1 phút', '1 phút'],
  [ago(HOUR - SECOND), '59 phút', '59 phút'],
  [ago(2 * HOUR), '2 giờ', '2 giờ'],
  [ago(DAY), undefined, undefined],
])(
  'shows somebody last seen at %s as %s in the list, and as %s in the chat',
  (status, inList, inChat) => {
    const read = (grace: number) => {
      const presence = presenceOf(status, grace);
      return typeof presence === 'object' ? `${presence.amount} ${presence.unit}` : presence;
    };
    expect([read(10), read(0)]).toEqual([inList, inChat]);
  },
);
