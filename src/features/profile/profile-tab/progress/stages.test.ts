import { stagesOf, totalOf } from './stages';

it.each([
  [
    'the stages in the order of their numbers',
    [
      { stage: 3, level_quantity: 10 },
      { stage: 1, level_quantity: 4 },
      { stage: 2, level_quantity: 6 },
    ],
    [
      { begin: 0, end: 4 },
      { begin: 4, end: 10 },
      { begin: 10, end: 20 },
    ],
  ],
  [
    'two levels for each stage without a number of levels',
    [{ stage: 1 }, { stage: 2, level_quantity: 0 }, { stage: 3, level_quantity: 5 }],
    [
      { begin: 0, end: 2 },
      { begin: 2, end: 4 },
      { begin: 4, end: 9 },
    ],
  ],
  ['one stage of 150 levels if the server sends none', undefined, [{ begin: 0, end: 150 }]],
])('returns %s', (_, stage_level, stages) => {
  expect(stagesOf({ stage_level })).toEqual(stages);
});

it('assumes 150 levels unless the server sends how many are completed and how many remain', () => {
  expect(totalOf({ complete_level: 12 })).toBe(150);
  expect(totalOf({ complete_level: 12, not_complete_level: 8 })).toBe(20);
});
