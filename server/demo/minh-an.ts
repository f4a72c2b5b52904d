import type { DemoAccount } from '../core/learners';
import { newProgramme } from '../features/course/missions/discovery';
import { DAY, HOUR, pastInClub } from './club-past';
import { earnForFortnight, liveFortnight } from './fortnight';
import { entranceResult } from './test-results';

/** A demo account in the middle of both roads. */
export const minhAn: DemoAccount = {
  account: {
    // Lets tests use the account without signing in.
    token: 'demo',
    profile: { username: 'Minh An', phone: '0900000000', email: 'minhan@example.com' },
  },
  password: 'lumora',
  meets: 'has learned for two weeks, climbed in the league and done some missions',
  live: liveFortnight,
  later: {
    season: { league: 2, topPlaces: 2, result: { change: 1, place: 3, told: 0 } },
    earnings: earnForFortnight(),
    hasRival: true,
    testResults: [entranceResult],
    // In the missions for newcomers, the points for the talk with Emma have been claimed. Those for ordering
    // a takeaway drink are waiting.
    discovery: newProgramme({}, { done: [101, 105, 302], claimed: [2] }),
    ...pastInClub(
      { favorite_score: 23, speaking_time: 64, number_partners: 11 },
      {
        'Thu Trang': {
          minutesAgo: 6,
          answers: ["Hi Trang! I'm An. I have a dog."],
          isUnread: true,
        },
        'Quốc Bảo': {
          minutesAgo: 2 * HOUR,
          answers: [
            "I'm great! Did you win?",
            'Oh no! Next time you will win.',
            'Me too! I love films.',
          ],
          isOld: true,
        },
        'Thanh Tùng': { minutesAgo: 5 * HOUR, answers: ['Hi Tùng! Hoi An is so beautiful.'] },
        'Kim Oanh': {
          minutesAgo: 27 * HOUR,
          answers: ['Hello Oanh! I love flowers.', 'Wow, that is wonderful!'],
        },
        'Gia Huy': { minutesAgo: 3 * DAY, answers: ['Hi Huy! What do you listen to?'] },
        'Bích Ngọc': { minutesAgo: 6 * DAY, answers: ['Hi Ngọc! What grows in your garden?'] },
        'Trọng Nghĩa': {
          minutesAgo: 20 * DAY,
          answers: ['Hello Nghĩa! I ride a bicycle to work.'],
        },
      },
    ),
  },
};
