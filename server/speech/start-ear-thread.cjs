// A new thread can't load TypeScript without this, however the server itself was started.
require('tsx/cjs');
require('./ear-thread.ts');
