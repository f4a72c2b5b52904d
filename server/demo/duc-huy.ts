import type { DemoAccount } from '../core/learners';
import { liveFortnight, pastInvitations } from './fortnight';

/** A demo account that learns by plans. */
export const ducHuy: DemoAccount = {
  account: {
    plans: 'B',
    ...pastInvitations,
    profile: { username: 'Đức Huy', phone: '0900000005', email: 'duchuy@example.com' },
  },
  password: 'lumora',
  meets: 'learns by plans',
  live: liveFortnight,
};
