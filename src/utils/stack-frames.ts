/**
 * Matches a line of an error's stack: "at name (file:1:2)" or "at file:1:2". Safari and Firefox write
 * "name@file:1:2".
 */
const FRAME = /^\s*(?:at (?:(.*?) \()?|(\S*?)@)(?:address at )?(.+):(\d+):(\d+)\)?$/;

/** The function calls that led to an error, beginning with the outermost. */
export const stackFrames = (stack = '') =>
  stack
    .split('\n')
    .flatMap((line) => {
      const [, name, otherName, filename, lineno, colno] = FRAME.exec(line) ?? [];
      if (!filename) return [];
      return {
        function: name || otherName,
        filename,
        lineno: Number(lineno),
        colno: Number(colno),
      };
    })
    .reverse();
