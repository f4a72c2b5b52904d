import { CommonColors } from '#/theme/colors';

import { resultColour } from './result-colour';

const { green5: green, yellow2: yellow, red1: red, text2: plain, black } = CommonColors;

it.each([
  ['PRONOUNCE', ['75%', '74.9%', '50%', '49%', undefined], [green, yellow, yellow, red, red]],
  ['SPEED', ['3', '3.5 giây', ' 7', '7.1', 'nhanh'], [green, yellow, yellow, red, red]],
  ['LENGTH', ['4', undefined], [plain, plain]],
  ['NEW_KIND', ['12%', 12], [plain, black]],
])(
  'shows by colour how good a result of the type %s is, or uses a plain colour if the type has no scale',
  (type, results, colours) => {
    expect(results.map((result) => resultColour(type, result))).toEqual(colours);
  },
);
