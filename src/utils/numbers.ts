interface Unit {
  value: number;
  symbol: string;
}

const SHORT_UNITS: Unit[] = [
  { value: 1e18, symbol: 'E' },
  { value: 1e15, symbol: 'P' },
  { value: 1e12, symbol: 'T' },
  { value: 1e9, symbol: 'T' },
  { value: 1e6, symbol: 'Tr' },
  { value: 1e3, symbol: 'N' },
  { value: 1, symbol: '' },
];

const LONG_UNITS: Unit[] = [
  { value: 1e18, symbol: ' E' },
  { value: 1e15, symbol: ' P' },
  { value: 1e12, symbol: ' T' },
  { value: 1e9, symbol: ' Tỷ' },
  { value: 1e6, symbol: ' Triệu' },
];

/**
 * Converts a count into a unit and rounds it. `toFixed` alone would round 1.15 down, because it is stored as
 * slightly less than 1.15.
 */
function inUnits(count: number, unit: number, decimals: number) {
  const scale = 10 ** decimals;
  return (Math.round((count * scale) / unit) / scale).toFixed(decimals);
}

function withUnit(count: number, decimals: number, units: Unit[]) {
  const unit = units.find(({ value }) => count >= value);
  if (!unit) return undefined;
  const digits = inUnits(count, unit.value, decimals);
  return (digits.includes('.') ? digits.replace(/\.?0+$/, '') : digits) + unit.symbol;
}

/** A short count, for instance of views: 1.5N for thousands, 2Tr for millions. */
export const formatView = (count: number | undefined, decimals: number) =>
  withUnit(count ?? 0, decimals, SHORT_UNITS) ?? '0';

/** The nearest whole number, with commas between the thousands. */
export function withCommas(count: number) {
  'worklet';
  return String(Math.round(count)).replace(/\B(?=(\d{3})+$)/g, ',');
}

/** A count in full, such as 12,345. From a million on, it is shortened and ends with a word: 2.5 Triệu. */
export function formatViewText(count: number | undefined, decimals = 0) {
  const known = count || 0;
  return withUnit(known, decimals, LONG_UNITS) ?? withCommas(known);
}

/** A count that is shortened from 10,000 on, always with one decimal: 15.0N. Smaller counts stay numbers. */
export function viewNumber(count: number) {
  if (count >= 1e6) return `${inUnits(count, 1e6, 1)}Tr`;
  if (count >= 1e4) return `${inUnits(count, 1e3, 1)}N`;
  return count;
}

/** The number at the start of any value, or 0 if there is none. */
export function toValidNumber(value: unknown) {
  const number = parseFloat(String(value));
  return Number.isFinite(number) ? number : 0;
}

/** Removes the small error of calculations with decimals: 0.57 * 100 results in a little less than 57. */
export const withoutNoise = (value: number) => Number(value.toFixed(6));

/** A share between 0 and 1 as a whole percentage, rounded down. */
export const wholePercent = (share: number) => Math.floor(withoutNoise(share * 100));
