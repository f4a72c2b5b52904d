import { today } from '../core/days';
import type { DemoAccount } from '../core/learners';
import { liveFortnight, pastInvitations } from './fortnight';

/** The day's goal is near from the start: only a few minutes are left to learn. */
const SECONDS_TODAY = 6 * 60;

/** Is welcomed every day, and sums the day up after each lesson. */
export const khanhLinh: DemoAccount = {
  account: {
    variant: 'B',
    isAwaited: true,
    ...pastInvitations,
    profile: { username: 'Khánh Linh', phone: '0900000004', email: 'khanhlinh@example.com' },
  },
  password: 'lumora',
  meets: 'is welcomed every day, and its day is summed up after each lesson',
  live: (learner) => {
    liveFortnight(learner);
    learner.secondsByDay = { ...learner.secondsByDay, [today()]: SECONDS_TODAY };
  },
};
