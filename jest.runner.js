/**
 * Jest's usual runner, in a process that ends as soon as nothing is left to do. Node would tidy its memory
 * first, for longer than Jest waits on a busy machine, and Jest would blame tests that leave something open.
 */
process.once('beforeExit', () => process.exit());

module.exports = require('jest-circus/runner');
