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

/** Rounds before it divides: 1150 / 1000 is a little below 1.15 and would lose its half. */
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

/** A count of views and the like: 1.5N, 2Tr. */
export const formatView = (count: number | undefined, decimals: number) =>
  withUnit(count ?? 0, decimals, SHORT_UNITS) ?? '0';

/** The nearest whole number, with commas between the thousands. */
export function withCommas(count: number) {
  'worklet';
  return String(Math.round(count)).replace(/\B(?=(\d{3})+$)/g, ',');
}

/** A count written out: 12,345 and, from a million on, 2.5 Triệu. */
export function formatViewText(count: number | undefined, decimals = 0) {
  const known = count || 0;
  return withUnit(known, decimals, LONG_UNITS) ?? withCommas(known);
}

/** Small counts stay numbers; larger ones get one decimal, also a zero. */
export function viewNumber(count: number) {
  if (count >= 1e6) return `${inUnits(count, 1e6, 1)}Tr`;
  if (count >= 1e4) return `${inUnits(count, 1e3, 1)}N`;
  return count;
}

/** The number at the start of any value; 0 where there is none. */
export function toValidNumber(value: unknown) {
  const number = parseFloat(String(value));
  return Number.isFinite(number) ? number : 0;
}

/** A sum or product of a few decimals, as on paper: 0.57 * 100 is a little less than 57. */
export const withoutNoise = (value: number) => Number(value.toFixed(6));

/** A share in whole percents, any fraction dropped. */
export const wholePercent = (share: number) => Math.floor(withoutNoise(share * 100));
