/*
 * Covers the text handling behind the exercise: cutting a question into tokens, judging a place by
 * its token index, and splitting a highlighted sentence into parts with roles.
 */
import { isRightAnswer, piecesOf, readHighlight, tokensOf } from './sentence';

// Quotation marks and extra spaces disappear, while an underlined phrase stays one token despite
// its inner space.
it.each([
  ['  She _ sings  _. ', ['She', '_', 'sings', '_.']],
  ['He said "_ come"', ['He', 'said', '_', 'come']],
  ['I _ <underline>get "up"</underline>, _', ['I', '_', '<underline>get up</underline>,', '_']],
  [undefined, []],
])('cuts %j into tokens', (question, tokens) => {
  expect(tokensOf(question)).toEqual(tokens);
});

it('finds the places and the underlined part of a token', () => {
  expect(piecesOf('(_<underline>get up</underline>)')).toEqual([
    { text: '(', isUnderlined: false },
    { text: '_', isUnderlined: false },
    { text: 'get up', isUnderlined: true },
    { text: ')', isUnderlined: false },
  ]);
});

// The expected numbers are token indexes, not counts of places: in the first case the places are
// at 0, 2 and 4. Both places are right in "_ _ go", because an unused place adds nothing to the
// sentence. "$&" must be inserted literally, although `String.replace` gives it a special meaning
// in a replacement.
it.each([
  ['_ a _ house _.', 'big', 'A _BIG| house_.', [2]],
  ['_ I am late _, sorry', 'again', 'I am late again, sorry', [4]],
  ['_ _ go', 'we', 'We go', [0, 1]],
  ['I ___ tea ____.', 'like', 'I like tea.', [1]],
  ['She _ sings_.', 'often', 'She often sings.', [1]],
  ['He said "_ come _", twice', 'please', 'He said "please come", twice', [2]],
  ['"Come _" he said _', 'in', 'Come in he said', [1]],
  ['I _ like _ tea', 'really', ' I  _really |like_  tea ', [1]],
  ['I _ <underline>get up</underline> _', 'never', 'I never get up', [1]],
  ['It costs _ now _', '$&', 'It costs $& now', [2]],
  ['He’s “_…” – _', 'so\u00a0so ', 'He\'s "so so..." -', [1]],
  ['a _ b _', 'x', undefined, []],
])(
  'with the question %j, the word %j and the answer %j, only the tokens at %j are right places',
  (question, word, answer, right) => {
    const tokens = tokensOf(question);
    const places = [...tokens.keys()].filter((at) => tokens[at]?.includes('_'));
    // Judges every place, so a wrong place that is accepted fails the test too.
    expect(places.filter((at) => isRightAnswer(tokens, at, word, answer))).toEqual(right);
  },
);

// Roles match parts by position, so the empty role between the two "+" leaves "big" unlabelled and
// keeps "N" on "house".
it('gives each highlighted part its role, and keeps the punctuation that touches the highlight', () => {
  expect(readHighlight('He said "_a| big| house_", twice.', 'Art +  + N')).toEqual({
    before: ['He', 'said'],
    parts: [
      { text: 'a', label: 'Art', head: '"' },
      { text: 'big', label: '' },
      { text: 'house', label: 'N', tail: '",' },
    ],
    after: ['twice.'],
  });
});

// Without a highlight there are no parts, and the roles are dropped.
it.each([
  ['Just a sentence.', ['Just', 'a', 'sentence.']],
  [undefined, []],
])('reads %j, which highlights nothing, as plain words', (highlight, before) => {
  expect(readHighlight(highlight, 'S + V')).toEqual({ before, parts: [], after: [] });
});
