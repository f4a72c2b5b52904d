/*
 * Checks that only a list of exactly one channel, the plain SMS, counts; an empty or absent list
 * doesn't.
 */
import type { OtpChannel } from '#/constants/server-codes';

import { isOnlySms } from './code-channels';

it.each<[OtpChannel[] | undefined, boolean]>([
  [['SMS_BRANDNAME'], true],
  [['SMS_ZALO'], false],
  [['SMS_BRANDNAME', 'SMS_ZALO'], false],
  [[], false],
  [undefined, false],
])('with %p the code goes by SMS unasked: %p', (channels, isUnasked) =>
  expect(isOnlySms(channels)).toBe(isUnasked),
);
