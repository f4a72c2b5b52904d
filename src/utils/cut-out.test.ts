import { cutOut } from './cut-out';
import { plainText } from './texts';

it.each([
  ['Wait… “so\nwhat”?', 'so what', ['Wait… “', 'so\nwhat', '”?']],
  ['  so \u00a0 what  ', 'what', ['  so \u00a0 ', 'what', '  ']],
  ['A café!'.normalize('NFD'), 'café', ['A ', 'café'.normalize('NFD'), '!']],
  [20, '20', ['', '20', '']],
  ['So… what', '...', ['So', '…', ' what']],
])('cuts %j at the plain text %j, and changes nothing', (text, part, pieces) => {
  const at = plainText(text).indexOf(part);
  expect(cutOut(text, at, at + part.length)).toEqual(pieces);
});
