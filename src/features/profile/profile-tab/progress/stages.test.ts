import { stagesOf, totalOf } from './stages';

it.each([
  [
    'in their own order',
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
    'two levels long when they say nothing',
    [{ stage: 1 }, { stage: 2, level_quantity: 0 }, { stage: 3, level_quantity: 5 }],
    [
      { begin: 0, end: 2 },
      { begin: 2, end: 4 },
      { begin: 4, end: 9 },
    ],
  ],
  ['or are one when the server names none', undefined, [{ begin: 0, end: 150 }]],
])('stages lie one behind the other, %s', (_, stage_level, stages) => {
  expect(stagesOf({ stage_level })).toEqual(stages);
});

it('tells the usual total where a part of it is missing', () => {
  expect(totalOf({ complete_level: 12 })).toBe(150);
  expect(totalOf({ complete_level: 12, not_complete_level: 8 })).toBe(20);
});
