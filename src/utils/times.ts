const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

export const twoDigits = (n: number) => String(n).padStart(2, '0');

/** A time in minutes and seconds: "02:05". Hours are dropped. An unknown time counts as 0. */
export function formatSecondToMinute(seconds: number) {
  const whole = Number.isFinite(seconds) ? Math.round(seconds) : 0;
  return `${twoDigits(Math.floor(whole / 60) % 60)}:${twoDigits(whole % 60)}`;
}

/** The time that is left in a game: "1:05". @public */
export function formatSecondToMunite(seconds: number) {
  const whole = Math.round(seconds);
  return `${Math.floor(whole / 60)}:${twoDigits(whole % 60)}`;
}

/** The time that is left until `end`, a local time such as "31/01/2026 00:30" or "31/01/2026 00:30:00". */
export function diffTimeHome(end: string) {
  const [date = '', time = ''] = end.split(' ');
  const [day = NaN, month = NaN, year = NaN] = date.split('/').map(Number);
  const [hour = NaN, minute = NaN, second = 0] = time.split(':').map(Number);
  const left = new Date(year, month - 1, day, hour, minute, second).getTime() - Date.now();
  if (!(left >= 0)) return '00:00:00:00';
  return {
    day: twoDigits(Math.floor(left / DAY)),
    hour: twoDigits(Math.floor(left / HOUR) % 24),
    minute: twoDigits(Math.floor(left / MINUTE) % 60),
    second: twoDigits(Math.floor(left / SECOND) % 60),
  };
}

const SPEAKING_TIMES = [
  { upTo: 5, time: 3000 },
  { upTo: 15, time: 5000 },
  { upTo: 25, time: 7000 },
  { upTo: 34, time: 9000 },
  { upTo: 46, time: 11000 },
  { upTo: 63, time: 13000 },
  { upTo: 300, time: 60000 },
];

/**
 * The time limit for texts of more than 300 characters, in milliseconds. It is deliberately shorter than the
 * table's last limit.
 */
const SPEAKING_TIME_BEYOND = 15000;

/** How long a recording of the text may last, in milliseconds. Then it stops automatically. */
export function getTimeOfSentence(text?: string | null) {
  const length = text?.length ?? 0;
  return SPEAKING_TIMES.find(({ upTo }) => length <= upTo)?.time ?? SPEAKING_TIME_BEYOND;
}

const WITHOUT_ZONE = /^(\d{4})-(\d\d)-(\d\d)[ T](\d\d):(\d\d)(?::(\d\d)(?:\.\d+)?)?$/;

/**
 * Reads a time from the server. A time without a zone, such as "2026-12-27 20:05:00", is local, and not
 * every JavaScript engine can parse it.
 */
export function readTime(text: string) {
  const [, year, month, ...rest] = WITHOUT_ZONE.exec(text)?.map(Number) ?? [];
  if (!year || !month) return new Date(text);
  const [day, hour, minute, second] = rest;
  return new Date(year, month - 1, day, hour, minute, second || 0);
}

const dayParts = (date: Date) => [
  twoDigits(date.getDate()),
  twoDigits(date.getMonth() + 1),
  String(date.getFullYear()),
];

/** A local day: "DD-MM-YYYY". */
export const localDay = (date = new Date()) => dayParts(date).join('-');

const clockParts = (date: Date) =>
  [date.getHours(), date.getMinutes(), date.getSeconds()].map(twoDigits);

/** Local time as on a clock: "HH:mm". */
export const clockTime = (date: Date) => clockParts(date).slice(0, 2).join(':');

/** Local time in the form that the server expects: "YYYY-MM-DD HH:mm:ss". */
export function localTime(date = new Date()) {
  return `${dayParts(date).reverse().join('-')} ${clockParts(date).join(':')}`;
}

/** Local time in the form that surveys expect: "DD_MM_YYYY-HH_mm_ss". */
export const surveyTime = (date = new Date()) =>
  `${dayParts(date).join('_')}-${clockParts(date).join('_')}`;
