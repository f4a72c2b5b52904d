import type { DemoAccount } from '../core/learners';
import { DAY, HOUR, pastInClub } from './club-past';
import { liveFortnight } from './fortnight';
import { a1Result, entranceResult } from './test-results';

/** A demo account that has passed the test of A1, and sees a summary of its day after each lesson. */
export const thuHa: DemoAccount = {
  account: {
    variant: 'B',
    donePopups: ['DELIBERATE_PRACTICE'],
    profile: { username: 'Thu Hà', phone: '0900000002', email: 'thuha@example.com' },
  },
  password: 'lumora',
  meets: 'has passed the test of A1, and sees a summary of its day after each lesson',
  live: liveFortnight,
  later: {
    isOfferedPlacementTest: true,
    testResults: [entranceResult, a1Result],
    ...pastInClub(
      { favorite_score: 41, speaking_time: 118, number_partners: 19 },
      {
        'Phương Linh': { minutesAgo: 9, answers: ['Hi Linh! Where are you now?'], isUnread: true },
        'Bích Ngọc': {
          minutesAgo: HOUR,
          answers: ['Hi Ngọc! Three children? Wow!', 'Ha ha! I have a little sister.'],
        },
        'Mai Chi': {
          minutesAgo: 4 * HOUR,
          answers: ['Busy, but good!', 'You will be a great teacher.', 'Ha ha! He is strict.'],
          isOld: true,
        },
        'Trọng Nghĩa': { minutesAgo: 29 * HOUR, answers: ['Good day! Where do you sell them?'] },
        'Kim Oanh': { minutesAgo: 4 * DAY, answers: ['Hello! Your English is great.'] },
        'Thanh Tùng': {
          minutesAgo: 7 * DAY,
          answers: ['Hi Tùng! I love Hoi An.', 'Tell me the joke!'],
        },
        'Gia Huy': { minutesAgo: 23 * DAY, answers: ['Hi Huy! My father has many records.'] },
      },
    ),
  },
};
