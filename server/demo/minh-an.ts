import type { DemoAccount } from '../core/learners';
import { liveFortnight } from './fortnight';
import { entranceResult } from './test-results';

/** In the middle of both roads. */
export const minhAn: DemoAccount = {
  account: {
    // For tests: they needn't sign in.
    token: 'demo',
    profile: { username: 'Minh An', phone: '0900000000', email: 'minhan@example.com' },
  },
  password: 'lumora',
  meets: 'has learned for a fortnight, and a friend nudges it once a day',
  live: liveFortnight,
  later: { hasRival: true, testResults: [entranceResult] },
};
