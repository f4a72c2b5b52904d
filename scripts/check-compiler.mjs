import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import { loadOptions, transformSync } from '@babel/core';

import { root } from './tools.mjs';

/**
 * Names every function that the React compiler skips. Nothing else memoises them, and a build doesn't report
 * them. A pattern as an argument limits the check to files with matching names.
 */

process.env.NODE_ENV = 'production';

/** The compiler, with the same settings as in a build. */
const compiler = loadOptions({
  cwd: root,
  filename: 'index.ts',
  caller: { name: 'metro', platform: 'web', supportsReactCompiler: true },
}).plugins.find(({ key }) => key === 'react-forget');
if (!compiler) throw new Error('The build no longer runs the React compiler under this name.');

const [, , only = ''] = process.argv;
const files = readdirSync(join(root, 'src'), { recursive: true })
  .filter((name) => /\.tsx?$/.test(name) && !/\.(test|d)\.tsx?$/.test(name))
  .map((name) => join('src', name))
  .filter((file) => new RegExp(only).test(file));

let compiled = 0;
/** The reasons why functions were skipped, by the place of the function. */
const skipped = new Map();

function noteSkip(file, { start }, reason) {
  const place = `${file}:${start.line}`;
  skipped.set(place, new Set(skipped.get(place)).add(reason));
}

function note(file, { kind, fnLoc, detail, data }) {
  const where = fnLoc ?? { start: { line: 1 } };
  if (kind === 'CompileSuccess') compiled += 1;
  if (kind === 'CompileSkip') noteSkip(file, where, 'A directive keeps the compiler out');
  if (kind === 'PipelineError') noteSkip(file, where, data);
  if (kind === 'CompileError') {
    const line = detail.primaryLocation()?.start?.line ?? where.start.line;
    noteSkip(file, where, `line ${line}: ${detail.reason}`);
  }
}

for (const file of files) {
  const source = readFileSync(join(root, file), 'utf8');
  // A file without markup and hooks has nothing to compile.
  if (file.endsWith('.ts') && !/\buse[A-Z(<]/.test(source)) continue;

  const logger = { logEvent: (_, event) => note(file, event) };
  const { ast } = transformSync(source, {
    filename: join(root, file),
    configFile: false,
    code: false,
    ast: true,
    parserOpts: { plugins: file.endsWith('.ts') ? ['typescript'] : ['typescript', 'jsx'] },
    plugins: [['babel-plugin-react-compiler', { ...compiler.options, logger }]],
  });
  // If a directive opts the whole file out, the compiler reports its functions as compiled, but leaves them
  // as they were.
  for (const { value, loc } of ast.program.directives) {
    if (compiler.options.customOptOutDirectives.includes(value.value)) {
      noteSkip(file, loc, 'A directive keeps the compiler out of the whole file');
    }
  }
}

for (const [place, reasons] of skipped) console.log([place, ...reasons].join('\n  '));
console.log(`The React compiler took ${compiled} functions and skipped ${skipped.size}.`);
process.exitCode = skipped.size || !compiled ? 1 : 0;
