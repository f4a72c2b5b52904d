import { readdirSync, readFileSync } from 'node:fs';

/** `request`, `createAction` and all that is made of them take an action's type first. */
const DECLARATION = /^(?:export )?const \w+ = \w+(?:<[^]*?>)?\(\s*'([A-Z][A-Z0-9_]+)'/gm;

/** Of two requests, the one whose file loads last would answer both; a slice would hear both. */
it('gives each action a type of its own', () => {
  const files = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter(
    (file) => /\.tsx?$/.test(file) && !file.includes('.test.'),
  );
  const types = files.flatMap((file) =>
    [...readFileSync(`src/${file}`, 'utf8').matchAll(DECLARATION)].map(([, type]) => type),
  );
  expect(types.length).toBeGreaterThan(200);
  expect(types.filter((type, place) => types.indexOf(type) < place)).toEqual([]);
});
