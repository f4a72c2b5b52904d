/*
 * Checks that the stage right after the last done one counts as just unlocked, even if an earlier
 * stage was skipped.
 */
import { newlyOpened } from './newly-opened';

it.each([
  ['no stage done', [false, false], undefined],
  ['two of five done', [true, true, false, false, false], 2],
  ['one skipped', [true, false, true, false], 3],
  ['the last one done', [false, true], undefined],
  ['no stages', [], undefined],
])('finds the stage that has just been unlocked: %s (done: %j, index: %j)', (_, done, place) =>
  expect(newlyOpened(done.map((is_done) => ({ is_done })))).toBe(place),
);
