const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

export const twoDigits = (n: number) => String(n).padStart(2, '0');

/** Minutes and seconds of a player; hours are dropped. A length not yet known counts as 0. */
export function formatSecondToMinute(seconds: number) {
  const whole = Number.isFinite(seconds) ? Math.round(seconds) : 0;
  return `${twoDigits(Math.floor(whole / 60) % 60)}:${twoDigits(whole % 60)}`;
}

/** The time that a game has left: "1:05". */
export function formatSecondToMunite(seconds: number) {
  const whole = Math.round(seconds);
  return `${Math.floor(whole / 60)}:${twoDigits(whole % 60)}`;
}

/** The time left until a local time written "DD/MM/YYYY HH:mm", seconds optional. */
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

/** Beyond the table the time is short again; the lessons count on it. */
const SPEAKING_TIME_BEYOND = 15000;

/** After how many milliseconds a recording of the text stops by itself. */
export function getTimeOfSentence(text?: string | null) {
  const length = text?.length ?? 0;
  return SPEAKING_TIMES.find(({ upTo }) => length <= upTo)?.time ?? SPEAKING_TIME_BEYOND;
}

const WITHOUT_ZONE = /^(\d{4})-(\d\d)-(\d\d)[ T](\d\d):(\d\d)(?::(\d\d)(?:\.\d+)?)?$/;

/** The server's times may come as "2026-12-27 20:05:00": that is local, and not every engine reads it. */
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

/** A local day as prompts remember it: "DD-MM-YYYY". */
export const localDay = (date = new Date()) => dayParts(date).join('-');

const clockParts = (date: Date) =>
  [date.getHours(), date.getMinutes(), date.getSeconds()].map(twoDigits);

/** Local time as a clock shows it: "HH:mm". */
export const clockTime = (date: Date) => clockParts(date).slice(0, 2).join(':');

/** Local time as the server reads it: "YYYY-MM-DD HH:mm:ss". */
export function localTime(date = new Date()) {
  return `${dayParts(date).reverse().join('-')} ${clockParts(date).join(':')}`;
}

/** Local time as survey forms read it: "DD_MM_YYYY-HH_mm_ss". */
export const surveyTime = (date = new Date()) =>
  `${dayParts(date).join('_')}-${clockParts(date).join('_')}`;
