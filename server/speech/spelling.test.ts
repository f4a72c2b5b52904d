/** @jest-environment node */
import { numberInWords } from './numbers';
import { toScore } from './score';
import { shareOf, soundsOf, wordsOf } from './spelling';

// Each row has a word, its codes, and the expected groups as "letters:signs". Silent letters join
// a neighbour, as the "k" and "e" of "knife" do, and one letter can make two sounds, like the "x"
// of "six". A word with digits stays one group.
it.each([
  ['knife', 'N AY F', 'kn:n i:aɪ fe:f'],
  ['six', 'S IH K S', 's:s i:ɪ x:ks'],
  ["don't", 'D OW N T', "d:d o:əʊ n':n t:t"],
  ['umbrella', 'AH M B R EH L AH', 'u:ʌ m:m b:b r:r e:e ll:l a:ə'],
  ['early', 'ER L IY', 'ear:ɜː l:l y:i'],
  ['teacher', 'T IY CH ER', 't:t ea:iː ch:tʃ er:ə'],
  ['job', 'JH AA B', 'j:dʒ o:ɒ b:b'],
  ['the', 'DH AH', 'th:ð e:ə'],
  ['12', 'T W EH L V', '12:twelv'],
])('assigns the sounds of "%s" to its letters', (word, codes, expected) => {
  const sounds = codes.split(' ').map((code) => ({ code, score: 1 }));
  const { letters } = toScore([{ word, start: 0, end: 1, score: 1, sounds }])!.words[0]!;
  const told = letters.map(
    ({ letter, phones }) => `${letter}:${phones.map(({ phone_ipa }) => phone_ipa).join('')}`,
  );
  expect(told.join(' ')).toBe(expected);
});

// There is no `lookUp` here, so the spelling rules decide. "Hanna" first becomes "hana" and then
// "hanu", whose last letter gives AH. The final "o" of "Quibo" is read as "oa", which gives OW.
it.each([
  ['Quibo', 'K W IH B OW'],
  ['Thảo', 'TH AW'],
  ['Linh’s', 'L IH N Z'],
  ['Hanna', 'HH AE N AH'],
])('finds the sounds of "%s" by rule', (word, codes) => {
  expect(soundsOf(word).join(' ')).toBe(codes);
});

it('hears the same words, however a text is written', () => {
  const written = ' “I’m at\u00a0the  well\u2011known cafe\u0301…” ';
  expect(wordsOf(written)).toEqual(["I'm", 'at', 'the', 'well-known', 'café']);
});

// In the last row, "send", "me" and "mail" are found, but "an" and "e" aren't, which makes 3 of 5.
it.each([
  ['send me an email', 1],
  ['send me an e mail', 1],
  ['send me mail', 3 / 5],
])('finds "Send me an e-mail." in "%s" to the share of %p', (text, share) => {
  expect(shareOf('Send me an e-mail.', text)).toBe(share);
});

// A leading zero, as in "090", makes the digits be read one by one.
it.each([
  ['0', 'zero'],
  ['40', 'forty'],
  ['215', 'two hundred fifteen'],
  ['50,000', 'fifty thousand'],
  ['21st', 'twenty first'],
  ['30th', 'thirtieth'],
  ['090', 'zero nine zero'],
])('reads %s as "%s"', (written, read) => {
  expect(numberInWords(written).join(' ')).toBe(read);
});
