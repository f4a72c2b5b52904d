import { toMono } from './wav';

it.each([
  [48_000, 1],
  [44_100, 2],
  [8000, 1],
])('converts %i Hz with %i channels to 16 kHz mono, piece by piece', (rate, channels) => {
  const convert = toMono(16_000);
  const heard: number[] = [];
  // One second of sound, in small pieces.
  for (let left = rate; left > 0; left -= 441) {
    const frames = Math.min(left, 441);
    const samples = Int16Array.from({ length: frames * channels }, (_, at) =>
      at % channels ? 3000 : 1000,
    );
    heard.push(...convert({ samples, rate, channels }));
  }
  expect(Math.abs(heard.length - 16_000)).toBeLessThanOrEqual(1);
  expect(new Set(heard)).toEqual(new Set([channels === 2 ? 2000 : 1000]));
});
