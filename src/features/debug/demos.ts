/*
 * Gathers the `.demo.tsx` files below three folders while bundling, so a new demo needs no
 * registration.
 */
import type { DemoModule } from '#/components/demo';

declare const require: {
  context(
    folder: string,
    isDeep: boolean,
    filter: RegExp,
    mode: 'lazy',
  ): { (path: string): Promise<DemoModule>; keys(): string[] };
};

/**
 * The bundler resolves these calls, so their arguments have to be written out as literals.
 */
const found = [
  require.context('../../components', true, /\.demo\.tsx$/, 'lazy'),
  require.context('../../media', true, /\.demo\.tsx$/, 'lazy'),
  require.context('../../features', true, /\.demo\.tsx$/, 'lazy'),
];

/**
 * Turns `./search/SearchBar.demo.tsx` into `SearchBar`. File names have to differ across folders,
 * because the map keeps one page per name.
 */
const nameOf = (path: string) => path.replace(/^.*\/|\.demo\.tsx$/g, '');

/** All demo pages, by name. Each loads when it is opened. */
export const demos = new Map(
  found
    .flatMap((folder) => folder.keys().map((path) => [nameOf(path), () => folder(path)] as const))
    .sort(([a], [b]) => a.localeCompare(b)),
);
