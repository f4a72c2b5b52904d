import { readdirSync, readFileSync } from 'node:fs';

/**
 * Matches every declaration of a request or an action, such as `const load = request('LOAD'`. The type is
 * always the first argument.
 */
const DECLARATION = /^(?:export )?const \w+ = \w+(?:<[^]*?>)?\(\s*'([A-Z][A-Z0-9_]+)'/gm;

/**
 * If two requests shared a type, the handler that loads last would answer both. If two actions did, a slice
 * would react to both.
 */
it('finds no action type that is declared twice', () => {
  const files = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter(
    (file) => /\.tsx?$/.test(file) && !file.includes('.test.'),
  );
  const types = files.flatMap((file) =>
    [...readFileSync(`src/${file}`, 'utf8').matchAll(DECLARATION)].map(([, type]) => type),
  );
  expect(types.length).toBeGreaterThan(200);
  expect(types.filter((type, place) => types.indexOf(type) < place)).toEqual([]);
});
