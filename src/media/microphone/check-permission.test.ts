/*
 * Runs `handleCheckPermission` against a fake permission, once for each row of the table. A row
 * gives the status that is read first, the answer to the system's question and the platform. The
 * test compares the returned value, whether the settings were opened, and whether the question was
 * asked at all.
 */
import { micPermissionRef } from '#/components/overlay-refs';
import * as device from '#/platform/device';
import type { PermissionStatus } from '#/platform/microphone/mic-permission';

import { handleCheckPermission } from './check-permission';

// With `__esModule`, the test and the tested code share this very object, so replacing `osName`
// below reaches both.
jest.mock('#/platform/device', () => ({ __esModule: true, osName: '' }));

interface Case {
  os?: string;
  /**
   * If left out, the system must not be asked: `request` is then expected to have no calls.
   */
  before: PermissionStatus;
  /** The status after the learner has answered the system's question. */
  answer?: PermissionStatus;
  /**
   * If left out, `undefined` is passed on and the default, true, applies.
   */
  opens?: boolean;
  expected: { isGranted: boolean; isOpened?: boolean };
}

it.each<Case>([
  { before: 'granted', expected: { isGranted: true } },
  { before: 'blocked', expected: { isGranted: false, isOpened: true } },
  { before: 'blocked', opens: false, expected: { isGranted: false } },
  { before: 'denied', answer: 'granted', expected: { isGranted: true } },
  { before: 'denied', answer: 'denied', expected: { isGranted: false } },
  { before: 'denied', answer: 'blocked', expected: { isGranted: false, isOpened: true } },
  { before: 'denied', answer: 'blocked', opens: false, expected: { isGranted: false } },
  { os: 'ios', before: 'denied', answer: 'blocked', expected: { isGranted: false } },
])(
  'returns whether recording is allowed, and opens the settings only when they are needed: %j',
  async ({ os = 'android', before, answer, opens, expected }) => {
    // The platform matters only after a question: denied, then blocked, opens the settings on
    // Android but not on iOS.
    jest.replaceProperty(device, 'osName', os);
    const onOpenSettings = jest.fn();
    const detach = micPermissionRef({ onAsk: () => {}, onOpenSettings });
    const request = jest.fn(async () => answer!);
    const permission = { read: async () => before, request, onChange: () => () => {} };

    const isGranted = await handleCheckPermission(permission, opens);
    expect({ isGranted, isOpened: onOpenSettings.mock.calls.length > 0 }).toEqual({
      isOpened: false,
      ...expected,
    });
    expect(request).toHaveBeenCalledTimes(answer ? 1 : 0);
    // Removes this row's handlers, so that the next row starts without them.
    detach();
  },
);
