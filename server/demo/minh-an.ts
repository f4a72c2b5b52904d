import type { DemoAccount } from '../core/learners';
import { newProgramme } from '../features/course/missions/discovery';
import { earnForFortnight, liveFortnight } from './fortnight';
import { entranceResult } from './test-results';

/** In the middle of both roads. */
export const minhAn: DemoAccount = {
  account: {
    // For tests: they needn't sign in.
    token: 'demo',
    profile: { username: 'Minh An', phone: '0900000000', email: 'minhan@example.com' },
  },
  password: 'lumora',
  meets: 'has learned for a fortnight, climbed in the league and done some missions',
  live: liveFortnight,
  later: {
    season: { league: 2, topPlaces: 2, result: { change: 1, place: 3, told: 0 } },
    earnings: earnForFortnight(),
    hasRival: true,
    testResults: [entranceResult],
    // The points of Emma's talk are claimed, those of the sentence at the café wait.
    discovery: newProgramme({}, { done: [101, 105, 302], claimed: [2] }),
  },
};
