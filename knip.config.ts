import type { KnipConfig } from 'knip';

const config: KnipConfig = {
  workspaces: {
    '.': {
      entry: [
        'scripts/{bench/*,check-compiler}.mjs',
        // The server starts the first file as a separate process, and the second one as a separate thread.
        'server/features/films/dubbing/write-film.mjs',
        'server/speech/start-ear-thread.cjs',
        // The benchmarks load this file with `load`, which knip doesn't follow.
        'e2e/voice.ts',
        // The debug tools find these by the ending of their names.
        'src/**/*.demo.tsx',
        // Some of these only add types to interfaces of other files, so nothing imports them.
        'src/**/route-params.ts',
        // Production builds contain this instead of the debug tools: see `metro.config.js`.
        'src/features/debug/left-out.ts',
        // No screen uses these icons, but all of them are `@public`.
        'src/constants/drawn-icons.ts',
      ],
      ignoreDependencies: [
        // `ltx` expects this module to be a part of Node. Phones and browsers need the package instead.
        'events',
        // Babel's preset for Expo loads it, because `app.config.ts` sets `reactCompiler`.
        'babel-plugin-react-compiler',
      ],
    },
    art: {
      // The commands that `art/README.md` lists.
      entry: [
        '{animations,animations-clips,animations-sheet,draw,figures,filmed-talks,install,lessons,sounds}.mjs',
      ],
      // Loaded through `createRequire`, which knip doesn't follow.
      ignoreDependencies: ['@iconify-json/fluent-emoji', 'opentype.js'],
      ignoreBinaries: ['ffmpeg', 'sox', 'text2wave'],
    },
  },
  // Features extend `OverlayHandles`, which knip doesn't count as a use.
  ignoreIssues: { 'src/components/overlay-refs.ts': ['types'] },
};

export default config;
