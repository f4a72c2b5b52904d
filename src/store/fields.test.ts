import { createReducer } from '@reduxjs/toolkit';

import { fieldAction, takeFields } from './fields';

const initial = { isOpen: false, count: 1, group: 'A' };
const open = fieldAction<typeof initial, 'isOpen'>('OPEN');
const join = fieldAction<typeof initial, 'group' | 'count'>('JOIN');

const reduce = createReducer(initial, (builder) => {
  const take = takeFields(initial);
  builder.addCase(open, take('isOpen')).addCase(join, take('group', 'count'));
});

const changed = { isOpen: true, count: 5, group: 'B' };

it.each([
  ['its field only', open({ data: { isOpen: false } }), { isOpen: false }],
  ['the initial value without data', open(), { isOpen: false }],
  ['the initial value of a missing field', join({ data: { count: 0 } }), { group: 'A', count: 0 }],
])('an action sets %s', (_, action, fields) =>
  expect(reduce(changed, action)).toEqual({ ...changed, ...fields }),
);
