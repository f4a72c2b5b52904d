import { CommonColors } from '#/theme/colors';

import { resultColour } from './result-colour';

const { green5: green, yellow2: yellow, red1: red, text2: plain, black } = CommonColors;

it.each([
  ['PRONOUNCE', ['75%', '74.9%', '50%', '49%', undefined], [green, yellow, yellow, red, red]],
  ['SPEED', ['3', '3.5 giây', ' 7', '7.1', 'nhanh'], [green, yellow, yellow, red, red]],
  ['LENGTH', ['4', undefined], [plain, plain]],
  ['NEW_KIND', ['12%', 12], [plain, black]],
])('picks the colours of results of the type %s', (type, results, colours) => {
  expect(results.map((result) => resultColour(type, result))).toEqual(colours);
});
