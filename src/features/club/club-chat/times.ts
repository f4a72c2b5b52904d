import { clockTime, readTime, twoDigits } from '#/utils/times';

const DAY = 24 * 60 * 60 * 1000;

const WEEKDAYS = ['Chủ Nhật', 'Th 2', 'Th 3', 'Th 4', 'Th 5', 'Th 6', 'Th 7'];

/**
 * Says when a message was written: the time of day for the first two days, then the day of the week, and
 * after eight days the date.
 */
export function timeLabel(text: string) {
  const time = readTime(text);
  const days = Math.floor((Date.now() - time.getTime()) / DAY);
  if (Number.isNaN(days)) return '';
  if (days <= 1) return clockTime(time);
  if (days <= 7) return WEEKDAYS[time.getDay()]!;
  return `${twoDigits(time.getDate())} thg ${twoDigits(time.getMonth() + 1)}`;
}

/** The date above the first message of a day. */
export function dayLabel(text: string) {
  const time = readTime(text);
  if (Number.isNaN(time.getTime())) return '';
  const [day, month, year] = [time.getDate(), time.getMonth() + 1, time.getFullYear()];
  return year < new Date().getFullYear()
    ? `${day} tháng ${month}, ${year}`
    : `${day} tháng ${twoDigits(month)}`;
}
