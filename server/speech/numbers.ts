const ONES = `zero one two three four five six seven eight nine ten eleven twelve thirteen fourteen
  fifteen sixteen seventeen eighteen nineteen`.split(/\s+/);

const TENS = 'twenty thirty forty fifty sixty seventy eighty ninety'.split(' ');

const POWERS = [
  [1_000_000, 'million'],
  [1000, 'thousand'],
  [100, 'hundred'],
] as const;

const ORDINALS: Record<string, string> = {
  one: 'first',
  two: 'second',
  three: 'third',
  five: 'fifth',
  eight: 'eighth',
  nine: 'ninth',
  twelve: 'twelfth',
};

function count(number: number): string[] {
  const rest = (part: number) => (number % part ? count(number % part) : []);
  const [power, name] = POWERS.find(([least]) => number >= least) ?? [];
  if (power && name) return [...count(Math.floor(number / power)), name, ...rest(power)];
  return number < 20 ? [ONES[number]!] : [TENS[Math.floor(number / 10) - 2]!, ...rest(10)];
}

/**
 * The words with which a number such as "25" or "25th" is read aloud. Telephone numbers are read digit by
 * digit.
 */
export function numberInWords(written: string) {
  const digits = written.replace(/\D/g, '');
  const isCounted = /^[1-9]\d{0,8}$/.test(digits);
  const words = isCounted ? count(Number(digits)) : [...digits].map((digit) => ONES[+digit]!);
  if (/\d$/.test(written)) return words;
  const last = words.pop()!;
  return [...words, ORDINALS[last] ?? `${last.replace(/y$/, 'ie')}th`];
}
