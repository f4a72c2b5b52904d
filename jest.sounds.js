const { basename } = require('node:path');

/** In tests, each sound file is its own name, so that they can tell sounds apart. */
module.exports = {
  process: (_, file) => ({ code: `module.exports = ${JSON.stringify(basename(file))};` }),
};
