import type { LessonMedia, Line, Moment } from '../../../course/lesson-media';

/**
 * Milliseconds: before a line, and for it, by its letters and by the rests that signs ask for. Even
 * the slowest line fits, and the others leave a moment to think.
 */
const PAUSE = 300;
const EACH = { line: 800, letter: 61, rest: 200 };

const count = (text: string, pattern: RegExp) => text.match(pattern)?.length ?? 0;

const lengthOf = ({ en }: Line) =>
  EACH.line + en.length * EACH.letter + count(en, /[,.!?] /g) * EACH.rest;

/** When each line is said. The voices are made to fit, and leave at least so much `more` time. */
export function momentsOf(lines: Line[], more = 0): Moment[] {
  let at = 0;
  return lines.map((line) => {
    const start = at + PAUSE;
    at = start + lengthOf(line) + more;
    return { start, end: at };
  });
}

export const subtitlesOf = (lines: Line[]) =>
  momentsOf(lines).map(({ start, end }, index) => ({
    id: index + 1,
    start_time: start,
    end_time: end,
    script_en: lines[index]!.en,
    script_vi: lines[index]!.vi,
  }));

/** One line alone. */
export const voiceOf = (media: LessonMedia, { en, who }: Line) => media.line(en, who);

/** The sentence with "_" in place of each of the words, which stand in it in this order. */
export function withBlanks(sentence: string, words: string[]) {
  let at = 0;
  return words.reduce((text, word) => {
    const found = text.slice(at).search(new RegExp(`(?<![\\w'])${word}(?![\\w'])`));
    if (found < 0) throw new Error(`"${word}" isn't in "${sentence}", or not in this place.`);
    at += found + 1;
    return `${text.slice(0, at - 1)}_${text.slice(at - 1 + word.length)}`;
  }, sentence);
}
