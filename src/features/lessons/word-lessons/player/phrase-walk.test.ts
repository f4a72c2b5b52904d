import type { LessonLearn } from '#/constants/word-lesson-codes';

import type { LearnExercise } from '../exercise';
import { formatPhraseData, shapePhraseLesson, turnsOf, type SentGroup } from './phrase-walk';

const one = (type: string, word: string) => ({ type: type as LessonLearn, data: { word } });
const a = (word: string) => one('LEARN_CHOOSE_SENTENCE_PHRASE', word);
const b = (word: string) => one('LEARN_LISTEN_ARRANGE_PHRASE', word);
const say = (word: string) => one('LEARN_SPEAKING_PHRASE', word);

const regrouped = (groups: SentGroup[], learned: 'WORD' | 'PHRASE' = 'PHRASE') =>
  formatPhraseData(groups, learned).map((group) => group.map(({ data }) => data?.word).join(' '));

it.each([
  [1, ['S0', 'A0 B0']],
  [2, ['S0', 'S1', 'A0 B1 B0 A1']],
  [3, ['S0', 'S1', 'S2', 'A0 B1 A1 B2 A2 B0']],
  [4, ['S0', 'S1 B1', 'S2', 'S3', 'A0 B2 A1 B3 A2 A3 B0']],
  [5, ['S0', 'S1', 'S2', 'S3', 'S4', 'A0 B2 A1 B3 A2 B4 A3 B0 A4 B1']],
])('ends a lesson of %i phrases with a group of closing exercises', (length, groups) => {
  const sent = Array.from({ length }, (_, at) => [a(`A${at}`), say(`S${at}`), b(`B${at}`)]);
  expect(regrouped(sent)).toEqual(groups);
});

it.each<[string, SentGroup[], string[]]>([
  [
    'plays only the first of two exercises of a kind that belongs at the end',
    [[a('1'), say('s'), a('2')]],
    ['s', '1'],
  ],
  [
    'puts exercises with several forms last, and plays all forms',
    [[[say('1'), say('2')], say('3')]],
    ['3 1 2'],
  ],
  ['leaves out unknown types', [[one('NEW_KIND', '1'), say('2')]], ['2']],
])('%s', (_, sent, groups) => {
  expect(regrouped(sent)).toEqual(groups);
});

it('moves the videos and translations of a word lesson to its end', () => {
  const word = [one('LEARN_TRANSLATE_WORD', 'T'), one('LEARN_LISTEN_VIDEO_WORD', 'V'), a('A')];
  expect(regrouped([word], 'WORD')).toEqual(['A', 'V T']);
});

it('skips empty groups, and returns no lesson if there are no exercises', () => {
  const lesson = shapePhraseLesson({ data_detail: [[], [a('1')], [say('2')]] }, 'PHRASE');
  expect(lesson?.turns.map(({ exercise }) => exercise.data?.word)).toEqual(['2', '1']);
  expect(shapePhraseLesson({ data_detail: [[]] }, 'PHRASE')).toBeUndefined();
});

describe('a fun fact', () => {
  const lessonWith = (fun: Partial<LearnExercise>) =>
    turnsOf(
      Array.from({ length: 14 }, () => [
        { ...one('LEARN_SENTENCE_CODE_SWITCHING_PHRASE', 'c'), ...fun },
        say('s'),
      ]),
    ).filter(({ funFact }) => funFact);

  afterEach(() => jest.restoreAllMocks());

  it('follows the third, the ninth and the thirteenth phrase', () => {
    expect(lessonWith({ fun_title: ['T'] }).map(({ cursor }) => cursor)).toEqual(
      [2, 8, 12].map((indexNow) => ({ indexNow, step: 1 })),
    );
  });

  const three = { fun_title: ['T0', 'T1', 'T2'], fun_content: ['C0', 'C1', 'C2'] };
  it.each([
    [three, 0.1, { title: 'T1', content: 'C1' }],
    [three, 0.99, { title: 'T0', content: 'C0' }],
    [{ fun_content: ['C0', 'C1'] }, 0.1, { content: 'C0' }],
    [{ fun_image: 'a.png' }, 0.1, { image: 'a.png' }],
    [{ fun_title: [], fun_content: [] }, 0.1, undefined],
  ])('from %j, with the random number %d, is %j', (fun, draw, fact) => {
    jest.spyOn(Math, 'random').mockReturnValue(draw);
    expect(lessonWith(fun)[0]?.funFact).toEqual(fact);
  });
});
