import { lessonMedia } from '../../../server/course/lesson-media';
import type { CourseMedia } from '../../../server/course/media-for';

// For tests: spells the exercises of the local course as the editors of other courses spell theirs.

const FILE = 'file';
const file = () => FILE;

/** Names every picture and sound of the exercises "file", which is never spelled in another way. */
export const media: CourseMedia = {
  ...lessonMedia(file),
  picture: file,
  filmedTalk: file,
  survey: file,
};

const SPELLINGS = {
  'curly quotes and long dashes': (text: string) =>
    text
      .replace(/"(.*?)"/g, '“$1”')
      .replaceAll("'", '’')
      .replaceAll('-', '–')
      .replaceAll('...', '…'),
  'too many spaces': (text: string) => ` ${text.replaceAll(' ', '  ')} `,
  'no-break spaces': (text: string) => text.replaceAll(' ', '\u00a0'),
  'accents beside their letters': (text: string) => text.normalize('NFD'),
};

function* respell<Data extends object>(data: Data) {
  for (const [field, value] of Object.entries(data)) {
    for (const [spelling, spell] of Object.entries(SPELLINGS)) {
      const text = JSON.stringify(value, (key, part) =>
        typeof part === 'string' && part !== FILE && !(key || field).endsWith('type')
          ? spell(part)
          : part,
      );
      if (text === JSON.stringify(value)) continue;
      yield { name: `${field}: ${spelling}`, data: { ...data, [field]: JSON.parse(text) } };
    }
  }
}

/**
 * Gives an exercise some right and some wrong answers, and returns the verdicts. `data` is the exercise as
 * the app gets it. `known` is the same in its plain spelling, which tells what to say or type.
 */
export type Judge<Data> = (data: Data, known: Data) => boolean[];

/**
 * Plays each exercise again and again, with one field after the other in each of the spellings. Returns a
 * line for each exercise that is judged in another way then, or that accepts or refuses every answer.
 */
export const misjudged = <Data extends object>(exercises: Data[], judge: Judge<Data>) =>
  exercises.flatMap((known) => {
    const verdicts = judge(known, known).join();
    const isSound = verdicts.includes('true') && verdicts.includes('false');
    const faults = isSound ? [] : [`${verdicts} ${JSON.stringify(known)}`];
    for (const { name, data } of respell(known)) {
      const now = judge(data, known).join();
      if (now !== verdicts) faults.push(`${name}: ${now} ${JSON.stringify(data)}`);
    }
    return faults;
  });
