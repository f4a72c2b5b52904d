// A new thread knows no TypeScript, however the server was started.
require('tsx/cjs');
require('./ear-thread.ts');
