import type { LearnedKind } from '../../../../src/features/lessons/lesson-base/requests';
import { dailyWords } from '../../../course/content/daily-words';
import { homeWords } from '../../../course/content/home-words';
import { phrases } from '../../../course/content/phrases';
import { structures } from '../../../course/content/structures';
import { townWords } from '../../../course/content/town-words';
import type { PhraseEntry, StructureEntry, WordEntry } from '../../../course/content/types';
import { levels, type Level, type Mission } from '../../../course/levels';
import dictionary from '../../../course/words.json';

interface ItemOf<Kind extends LearnedKind> {
  kind: Kind;
  /**
   * Unique in the course. The server finds an item's missions by this id, because the mission that a request
   * names may be wrong.
   */
  id: number;
  text: string;
  /** The item's place in its missions, counted from 0. */
  place: number;
  level: Level;
  learning: Mission;
  review?: Mission;
}

export interface Word extends ItemOf<'WORD'>, WordEntry {
  meaning: string;
  pronunciation: string;
  wordClass: string;
}
export interface Phrase extends ItemOf<'PHRASE'>, PhraseEntry {}
export interface Structure extends ItemOf<'STRUCTURE'>, StructureEntry {}

/** Something to learn: a word, a phrase or a structure. */
export type Item = Word | Phrase | Structure;

const MISSIONS = {
  WORD: { texts: 'words', learning: 'hoc_tu', review: 'on_tu' },
  PHRASE: { texts: 'phrases', learning: 'hoc_cum', review: 'on_cum' },
  STRUCTURE: { texts: 'structures', learning: 'hoc_cau_truc', review: 'ON_CAU_TRUC' },
} as const;

function itemsOfKind<Kind extends LearnedKind, Entry>(
  kind: Kind,
  entryOf: (text: string) => Entry | undefined,
) {
  return levels.flatMap((level) => {
    const [learning, review] = [MISSIONS[kind].learning, MISSIONS[kind].review].map((code) =>
      level.missions.find(({ type }) => type === code),
    );
    return (level[MISSIONS[kind].texts] ?? []).map((text, place): ItemOf<Kind> & Entry => {
      const entry = entryOf(text);
      if (!entry || !learning) throw new Error(`Level ${level.id} can't teach "${text}".`);
      const id = learning.id * 100 + place + 1;
      return { ...entry, kind, id, text, place, level, learning, review };
    });
  });
}

const wordEntries = { ...homeWords, ...dailyWords, ...townWords };

export const allWords: Word[] = itemsOfKind('WORD', (text) => {
  const entry = wordEntries[text];
  const { pronunciation = '', info = [] } = dictionary.find(({ word }) => word === text) ?? {};
  const { type: wordClass = '', meaning: [meaning] = [] } = info[0] ?? {};
  return entry && meaning ? { ...entry, meaning, pronunciation, wordClass } : undefined;
});
export const allPhrases: Phrase[] = itemsOfKind('PHRASE', (text) => phrases[text]);
export const allStructures: Structure[] = itemsOfKind('STRUCTURE', (text) => structures[text]);

export const allItems: Item[] = [...allWords, ...allPhrases, ...allStructures];
