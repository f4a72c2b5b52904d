import { spokenWords } from '../../hidden-words/sentence';
import {
  handleFormatData,
  revealMask,
  scoreAnswer,
  type PracticeSegment,
  type Step,
} from './practice';

const drawn = (sentences: string[], link?: string) =>
  handleFormatData(sentences, link).map(({ segments }) =>
    segments.map(({ type, text }) => (type === 'HIDE' ? `[${text}]` : text)).join('|'),
  );

it.each<[string[], string | undefined, string[]]>([
  [[' <hide>Green tea</hide> is good\n'], undefined, ['[Green tea]| is good']],
  [['<hide>a</hide> <hide>b</hide>'], undefined, ['[a]| |[b]']],
  [['a <hide></hide>b</hide>'], undefined, ['a |b']],
  [['One.', 'Two.', 'Three.'], 'so', ['One.', 'so', 'Two.', 'Three.']],
  [[], 'so', ['so']],
])('splits %p, with the linking word %p, into %p', (sentences, link, entries) =>
  expect(drawn(sentences, link)).toEqual(entries),
);

it.each<[string, PracticeSegment['type'], Step, number, string]>([
  ['drink', 'NO_HIDE', 'DEFAULT', 0, '_____'],
  ['drink', 'NO_HIDE', 'ERROR_1', 0, 'd___k'],
  ['drink', 'NO_HIDE', 'ERROR_2', 0, 'dr__k'],
  ['drink', 'NO_HIDE', 'ERROR_2', 0.99, 'd__nk'],
  ['tea', 'NO_HIDE', 'ERROR_2', 0.99, 'tea'],
  ['drink', 'HIDE', 'ERROR_2', 0, '_____'],
  ['drink', 'HIDE', 'ERROR_3', 0, 'drink'],
])('shows %p (%s, step %s, random number %p) as %p', (word, type, step, luck, shown) => {
  const mask = revealMask(word.length, type, step, luck);
  expect([...word].map((letter, at) => (mask[at] ? letter : '_')).join('')).toBe(shown);
});

it.each([
  [["I'm <hide>tired</hide>."], "i'm tired"],
  [['<hide>Tea</hide> , please !', 'Gate <hide>5</hide> – now'], 'tea please gate 5 now'],
  [['Đi <hide>đâu</hide>?'], 'đi đâu'],
  [['It’s <hide>well-known</hide>:\u00a0she <hide>work</hide>s…'], "it's well known she works"],
])('for the sentences %p, scores %p at 100', (sentences, spoken) => {
  expect(scoreAnswer(handleFormatData(sentences), spokenWords(spoken))).toBe(100);
});

it.each([
  ['so', 12.5],
  // "I" occurs in both sentences, so it counts twice.
  ['tea i', 37.5],
  ['i like tea so i drink it daily', 125],
  ['', 0],
])('for "I like tea. so I drink it daily.", scores %p at %p', (spoken, score) => {
  const entries = handleFormatData(['I like <hide>tea.</hide>', 'I drink it daily.', ''], 'so');
  expect(scoreAnswer(entries, spokenWords(spoken))).toBe(score);
});
