/*
 * Runs a reducer built with `fieldAction` and `takeFields` to check which fields an action sets,
 * resets or leaves alone.
 */
import { createReducer } from '@reduxjs/toolkit';

import { fieldAction, takeFields } from './fields';

const initial = { isOpen: false, count: 1, group: 'A' };
const open = fieldAction<typeof initial, 'isOpen'>('OPEN');
const join = fieldAction<typeof initial, 'group' | 'count'>('JOIN');

const reduce = createReducer(initial, (builder) => {
  const take = takeFields(initial);
  builder.addCase(open, take('isOpen')).addCase(join, take('group', 'count'));
});

/**
 * Differs from `initial` in each field, so that a reset can be told from an untouched field.
 */
const changed = { isOpen: true, count: 5, group: 'B' };

// In the last case, `count: 0` must survive, because only a missing value falls back.
it.each([
  ['sets only the field of its action', open({ data: { isOpen: false } }), { isOpen: false }],
  ['resets the field if the action has no data', open(), { isOpen: false }],
  ['resets a field that the data lacks', join({ data: { count: 0 } }), { group: 'A', count: 0 }],
])('%s', (_, action, fields) => expect(reduce(changed, action)).toEqual({ ...changed, ...fields }));
