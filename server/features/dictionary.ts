import defaults from '../../src/constants/setting-defaults.json';
import words from '../course/words.json';
import type { Routes } from '../routes';
import { scramble } from '../scramble';

const key = process.env.KEY_XOR_ENCODE || defaults.KEY_XOR_ENCODE;

/** A word is asked for as it stands in its sentence, with capitals and commas. */
const bare = (text = '') => text.toLowerCase().replace(/[^a-z' -]/g, '');

export const dictionary: Routes = {
  'GET /learnext/api/v1/dictionary': ({ query }) => {
    const entries = words.filter(({ word }) => word === bare(query.word));
    if (!entries.length) return undefined;
    return query.encrypt === 'true' ? scramble(key, entries) : entries;
  },
};
