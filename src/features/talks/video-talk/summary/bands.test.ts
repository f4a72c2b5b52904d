import { AppConfig } from '#/theme/app-config';

import { colorOf, getPronunciationStyle, getReflexStyle, percentOf, secondsOf } from './bands';

const { green2: GREEN, yellow2: YELLOW, red1: RED } = AppConfig.color;

it.each([
  [0.55, 55, YELLOW],
  [0.741, 75, GREEN],
  [0.29, 29, RED],
  [1, 100, GREEN],
])('shows a pronunciation score of %d as %d%%', (score, percent, color) => {
  expect(percentOf(score)).toBe(percent);
  expect(getPronunciationStyle(percent).color).toBe(color);
});

it.each([
  [2.994, '2.99', GREEN],
  [3, '3.00', YELLOW],
  [5.004, '5.00', YELLOW],
  [5.005, '5.01', RED],
  [5.006, '5.01', RED],
])('shows a response time of %d s as %s', (time, text, color) => {
  expect(secondsOf(time)).toBe(text);
  expect(getReflexStyle(Number(text)).color).toBe(color);
});

it.each([
  ['SENTENCE', '2/3', YELLOW],
  ['SENTENCE', '3/3', GREEN],
  ['PRONUNCIATION', '80%', GREEN],
  ['PRONUNCIATION', '40%', RED],
  ['TIME', '5.1s', RED],
  ['TIME', undefined, GREEN],
] as const)('gives the tile %s with the result %s the colour %s', (type, result, color) => {
  expect(colorOf(type, result)).toBe(color);
});
