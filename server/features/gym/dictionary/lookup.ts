import { entries } from './entries';

/** The words to look up for a form such as "ate" or "minutes". */
const FORMS: Record<string, string[]> = {
  are: ['be'],
  ate: ['eat'],
  been: ['be'],
  burned: ['burn'],
  cooked: ['cook'],
  did: ['do'],
  gave: ['give'],
  given: ['give'],
  going: ['go'],
  had: ['have'],
  happened: ['happen'],
  is: ['be'],
  minutes: ['minute'],
  months: ['month'],
  saw: ['see', 'saw'],
  says: ['say'],
  smells: ['smell'],
  vegetables: ['vegetable'],
  wrote: ['write'],
};

/** Removes capitals and punctuation, because the app sends a word as it is written in its sentence. */
const bare = (text: string) => text.toLowerCase().replace(/[^a-z' -]/g, '');

/** Returns the entries for a word of a film's sentence. Some forms can belong to several words. */
export function lookUp(text = '') {
  const word = bare(text);
  const heads = FORMS[word] ?? [word];
  return heads.flatMap((head) => entries.filter((entry) => entry.word.toLowerCase() === head));
}
