import { wordsSaid } from '../../../../src/utils/texts';
import { entries } from './entries';

/** Maps forms such as "ate" to the words that the dictionary has for them. */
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

/** The text without punctuation, because the app sends a word as it is written in its sentence. */
const said = (text: string) => wordsSaid(text).join(' ');

/**
 * Returns the entries for a word that the learner has pressed in a film's text. Some forms can belong to
 * several words.
 */
export function lookUp(text = '') {
  const word = said(text);
  const heads = FORMS[word] ?? [word];
  return heads.flatMap((head) => entries.filter((entry) => said(entry.word) === head));
}
