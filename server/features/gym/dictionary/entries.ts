import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import { firstSentences } from '../../../course/content/first-sentences';
import { talkStages, topicsOf } from '../../../course/topics';
import words from '../../../course/words.json';
import { allPhrases } from '../../lessons/lesson-base/items';

/** The dictionary's entry for a word or phrase. */
export interface Entry {
  id: number;
  word: string;
  pronunciation: string;
  info: { type: string; meaning: string[] }[];
}

const entryOf = (word: string, pronunciation: string, type: string, ...meaning: string[]) => ({
  word,
  pronunciation,
  info: [{ type, meaning }],
});

/** Words that only the communication road teaches. */
const roadWords = Object.values(firstSentences)
  .filter(({ word: [word] }) => !words.some((entry) => entry.word === word))
  .map(({ word }) => entryOf(...word));

const roadSentences = topicsOf(talkStages)
  .flatMap(({ lessons }) => lessons)
  .flatMap(({ english, vietnamese }) => {
    const { ipa } = firstSentences[english] ?? {};
    return ipa ? entryOf(english, ipa, 'câu', vietnamese) : [];
  });

const courseEntries = [
  ...words,
  ...roadWords,
  ...allPhrases.map(({ text, pronunciation, meaning }) =>
    entryOf(text, pronunciation, 'cụm từ', meaning),
  ),
  ...roadSentences,
];

/** Words that no lesson teaches, one on each line: "hat /hæt/ danh từ: mũ, nón". */
const otherWords = readFileSync(join(__dirname, 'words.txt'), 'utf8')
  .trim()
  .split('\n')
  .map((line) => {
    const [, word = '', ipa = '', type = '', meanings = ''] =
      /^(.+?) (\/.+\/) (.+?): (.+)$/.exec(line) ?? [];
    return entryOf(word, ipa, type, ...meanings.split(', '));
  });

/** All entries: the words of the course first, then its phrases and sentences, then all other words. */
export const entries: Entry[] = [...courseEntries, ...otherWords].map((entry, index) => ({
  ...entry,
  id: index + 1,
}));
