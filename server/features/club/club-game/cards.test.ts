/** @jest-environment node */
import { readHints } from '../../../../src/features/club/club-cards/read-hints';
import { wordsOf } from '../../../speech/spelling';
import { topicCards } from './topics';
import { guessedWords, wordCards } from './words';

const textsOf = (json: string | undefined, field: 'content' | 'questions') =>
  readHints(json, field)?.map(({ texts }) => texts?.length);

it.each(wordCards())('has a card for "$word" that the app can read', (card) => {
  expect(card.meaning_vi).toBeTruthy();
  expect(textsOf(card.owner_hint, 'content')).toEqual([3]);
  expect(textsOf(card.user2_hint, 'content')).toEqual([2, 3]);
});

it('has talking points that the app can read', () => {
  for (const { hints } of topicCards()) {
    expect(textsOf(hints, 'questions')).toEqual([expect.any(Number), expect.any(Number)]);
  }
});

it('has clues that are all different and never contain a word to guess', () => {
  const clues = guessedWords.flatMap((entry) => entry.clues);
  expect(new Set(clues).size).toBe(clues.length);
  // If a clue contained a word to guess, speech recognition would take it for a guess.
  const words = guessedWords.map(({ word }) => word);
  const isTold = (clue: string) => wordsOf(clue).some((said) => words.includes(said.toLowerCase()));
  expect(clues.filter(isTold)).toEqual([]);
});
