import { entries } from './entries';

/** The words behind other forms. */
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

/** A word is asked for as it stands in its sentence, with capitals and commas. */
const bare = (text: string) => text.toLowerCase().replace(/[^a-z' -]/g, '');

/** What a film's sentence may mean by this word. */
export function lookUp(text = '') {
  const word = bare(text);
  const heads = FORMS[word] ?? [word];
  return heads.flatMap((head) => entries.filter((entry) => entry.word.toLowerCase() === head));
}
