const twoDigits = (number: number) => String(number).padStart(2, '0');

/** The date in local time, written "YYYY-MM-DD" like the days that the app sends. */
export const dayOf = (date: Date) =>
  [date.getFullYear(), twoDigits(date.getMonth() + 1), twoDigits(date.getDate())].join('-');

export function daysAgo(count: number) {
  const now = new Date();
  return dayOf(new Date(now.getFullYear(), now.getMonth(), now.getDate() - count));
}

export const today = () => daysAgo(0);

/** The day of the week, from 0 for Monday to 6 for Sunday. */
export const weekDay = (date = new Date()) => (date.getDay() + 6) % 7;

/** The days of this week, from Monday to today. */
export const weekDays = () =>
  Array.from({ length: weekDay() + 1 }, (_, index) => daysAgo(weekDay() - index));

/** The seven days of the week that begins on the given Monday. */
export function weekFrom(monday: string) {
  const [year = 0, month = 0, day = 0] = monday.split('-').map(Number);
  return Array.from({ length: 7 }, (_, index) => dayOf(new Date(year, month - 1, day + index)));
}
