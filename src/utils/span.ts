/** Puts words into a tag. They are written in one line, because a line break would break the tag. */
export const spanOf = (tag: string, words: string | number) =>
  `<${tag}>${String(words)
    .trim()
    .replace(/\s*[\n\r\u2028\u2029]\s*/g, ' ')}</${tag}>`;
