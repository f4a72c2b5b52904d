// Loads TypeScript support, which a new thread doesn't inherit from the process that starts it.
require('tsx/cjs');
require('./ear-thread.ts');
