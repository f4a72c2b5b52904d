import type { DemoAccount } from '../core/learners';
import { liveFortnight } from './fortnight';
import { a1Result, entranceResult } from './test-results';

/** Has done the same as Minh An and passed a test, and is in the other group of the app's experiments. */
export const thuHa: DemoAccount = {
  account: {
    variant: 'B',
    profile: { username: 'Thu Hà', phone: '0900000002', email: 'thuha@example.com' },
  },
  password: 'lumora',
  meets: 'has passed the test of A1, and its day is summed up after each lesson',
  live: liveFortnight,
  later: { isOfferedPlacementTest: true, testResults: [entranceResult, a1Result] },
};
