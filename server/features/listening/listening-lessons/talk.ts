import type { LessonMedia, Line, Moment } from '../../../course/lesson-media';

/**
 * The timing of the lines in recordings and films, in milliseconds: the pause before each line, and the
 * length of the line, which depends on its letters and punctuation. Even the slowest voice fits, and the
 * faster ones leave the learner a moment to think.
 */
const PAUSE = 300;
const EACH = { line: 800, letter: 61, rest: 200 };

const count = (text: string, pattern: RegExp) => text.match(pattern)?.length ?? 0;

const lengthOf = ({ en }: Line) =>
  EACH.line + en.length * EACH.letter + count(en, /[,.!?] /g) * EACH.rest;

/**
 * The start and end of each line, in milliseconds. Recordings are generated to fit these times. `more` is
 * added to the length of each line.
 */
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

/** The recording of a single line. */
export const voiceOf = (media: LessonMedia, { en, who }: Line) => media.line(en, who);

/** Replaces each of the words with "_". They must be in the same order as in the sentence. */
export function withBlanks(sentence: string, words: string[]) {
  let at = 0;
  return words.reduce((text, word) => {
    const found = text.slice(at).search(new RegExp(`(?<![\\w'])${word}(?![\\w'])`));
    if (found < 0) throw new Error(`"${word}" isn't in "${sentence}", or not in this place.`);
    at += found + 1;
    return `${text.slice(0, at - 1)}_${text.slice(at - 1 + word.length)}`;
  }, sentence);
}
