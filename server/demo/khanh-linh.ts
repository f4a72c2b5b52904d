import { today } from '../core/days';
import type { DemoAccount } from '../core/learners';
import { liveFortnight, pastInvitations } from './fortnight';

/** Seconds that the account has already learned today, so that it soon reaches the day's goal. */
const SECONDS_TODAY = 6 * 60;

/** A demo account that is welcomed every day, and sees a summary of its day after each lesson. */
export const khanhLinh: DemoAccount = {
  account: {
    variant: 'B',
    isAwaited: true,
    ...pastInvitations,
    profile: { username: 'Khánh Linh', phone: '0900000004', email: 'khanhlinh@example.com' },
  },
  password: 'lumora',
  meets: 'is welcomed every day, and sees a summary of its day after each lesson',
  live: (learner) => {
    liveFortnight(learner);
    learner.secondsByDay = { ...learner.secondsByDay, [today()]: SECONDS_TODAY };
  },
};
