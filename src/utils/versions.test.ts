import { isNewerVersion } from './versions';

test.each([
  ['1.10.0', '1.9.0', true],
  ['1.9.0', '1.10.0', false],
  ['2.0.0', '1.9.9', true],
  ['1.2', '1.2.0', false],
  ['1.2.1', '1.2', true],
  ['', '1.0.0', false],
])('decides whether %s is newer than %s: %s', (version, than, expected) => {
  expect(isNewerVersion(version, than)).toBe(expected);
});
