import { createRequire } from 'node:module';

import 'tsx/cjs';

/** Loads the project's TypeScript, by a path from this folder. */
export const load = createRequire(import.meta.url);

/** A phone of a few years ago is so many times slower than the machine that measures. */
const SLOWDOWN = 4;

export const slowDown = (inspector) =>
  inspector.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });

export const median = (values) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];
