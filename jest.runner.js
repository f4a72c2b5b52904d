/**
 * Jest's usual runner, in a process that exits as soon as it has nothing left to do. Otherwise Node would
 * free its memory first. On a busy machine, that takes longer than Jest waits, and Jest would then report
 * tests that have left something open.
 */
process.once('beforeExit', () => process.exit());

module.exports = require('jest-circus/runner');
