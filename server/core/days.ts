const twoDigits = (number: number) => String(number).padStart(2, '0');

/** A learner's day, written "YYYY-MM-DD" as the app itself writes it. */
export const dayOf = (date: Date) =>
  [date.getFullYear(), twoDigits(date.getMonth() + 1), twoDigits(date.getDate())].join('-');

export function daysAgo(count: number) {
  const now = new Date();
  return dayOf(new Date(now.getFullYear(), now.getMonth(), now.getDate() - count));
}

export const today = () => daysAgo(0);

/** From Monday on, which is 0. */
export const weekDay = (date = new Date()) => (date.getDay() + 6) % 7;

/** This week's days from Monday to today. */
export const weekDays = () =>
  Array.from({ length: weekDay() + 1 }, (_, index) => daysAgo(weekDay() - index));

/** The whole week that begins on this Monday. */
export function weekFrom(monday: string) {
  const [year = 0, month = 0, day = 0] = monday.split('-').map(Number);
  return Array.from({ length: 7 }, (_, index) => dayOf(new Date(year, month - 1, day + index)));
}
