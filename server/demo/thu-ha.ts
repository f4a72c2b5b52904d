import type { DemoAccount } from '../core/learners';
import { liveFortnight } from './fortnight';

/** Has done the same as Minh An, and is in the other group of the app's experiments. */
export const thuHa: DemoAccount = {
  account: {
    variant: 'B',
    profile: { username: 'Thu Hà', phone: '0900000002', email: 'thuha@example.com' },
  },
  password: 'lumora',
  live: liveFortnight,
};
