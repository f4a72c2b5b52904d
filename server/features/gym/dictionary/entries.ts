import { firstSentences } from '../../../course/content/first-sentences';
import { talkStages, topicsOf } from '../../../course/topics';
import words from '../../../course/words.json';
import { allPhrases } from '../../lessons/lesson-base/items';

/** What the pronunciation dictionary has on a word or a phrase. */
export interface Entry {
  id: number;
  word: string;
  pronunciation: string;
  info: { type: string; meaning: string[] }[];
}

export const entryOf = (
  word: string,
  pronunciation: string,
  type: string,
  ...meaning: string[]
) => ({ word, pronunciation, info: [{ type, meaning }] });

/** Words that the communication road alone teaches. */
const roadWords = Object.values(firstSentences)
  .filter(({ word: [word] }) => !words.some((entry) => entry.word === word))
  .map(({ word }) => entryOf(...word));

const roadSentences = topicsOf(talkStages)
  .flatMap(({ lessons }) => lessons)
  .flatMap(({ english, vietnamese }) => {
    const { ipa } = firstSentences[english] ?? {};
    return ipa ? entryOf(english, ipa, 'câu', vietnamese) : [];
  });

/** The course's words first, then its phrases. */
export const entries: Entry[] = [
  ...words,
  ...roadWords,
  ...allPhrases.map(({ text, pronunciation, meaning }) =>
    entryOf(text, pronunciation, 'cụm từ', meaning),
  ),
  ...roadSentences,
].map((entry, index) => ({ ...entry, id: index + 1 }));
