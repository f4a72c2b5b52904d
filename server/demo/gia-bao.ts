import type { Learner } from '../core/learner';
import type { DemoAccount } from '../core/learners';
import { progressAt } from '../core/progress';
import { levels, type Mission } from '../course/levels';
import { lessonOfLevel } from '../features/listening/listening-lessons/course';
import { finishHearing } from '../features/listening/listening-lessons/progress';
import { finishSounds } from '../features/sounds/sound-lessons/missions';
import { earnForFortnight, learnedTerms, speakForFortnight } from './fortnight';

/**
 * The missions that the account hasn't done: the last ones of each stage, and two of level 7, the first
 * level of the second stage.
 */
const isLeftOut = ({ id, type }: Mission) =>
  ['test_cuoi_chang', 'danh_gia_chang', 'chung_chi_hoan_thanh'].includes(type) ||
  [705, 706].includes(id);

const DONE_TOPICS = 10;

/**
 * How many words and phrases are due for review, by their streak of right answers (0, 1, 2 …). The streak
 * decides the kind of exercise. There are four kinds for words, and three for phrases.
 */
const DUE = { WORD: [1, 1, 1, 2], PHRASE: [1, 1, 1] };

/** The streak of a word that is reviewed only after a month. */
const KNOWN_WELL = 5;

/** Gives an account the progress of a learner who still has the end of each stage to do. */
function reachStageEnds(learner: Learner) {
  const missions = levels.flatMap((level) => level.missions);
  learner.progress = {
    ...progressAt({ topic: DONE_TOPICS + 1 }),
    missions: Object.fromEntries(
      missions.map((mission) => [mission.id, isLeftOut(mission) ? 0 : mission.parts]),
    ),
  };
  speakForFortnight(learner);
  finishSounds(
    learner,
    levels.map((level) => ({
      ...level,
      missions: level.missions.filter((mission) => !isLeftOut(mission)),
    })),
  );
  for (const { id } of levels) {
    const lesson = lessonOfLevel(id);
    if (lesson) finishHearing(learner, lesson);
  }

  const due = Object.entries(DUE).flatMap(([kind, counts]) =>
    counts.flatMap((count, streak) => Array.from({ length: count }, () => ({ kind, streak }))),
  );
  learner.memories = Object.fromEntries(
    learnedTerms(learner).map(({ id, kind }) => {
      const place = due.findIndex((each) => each.kind === kind);
      const [own] = place < 0 ? [] : due.splice(place, 1);
      return [id, own ? { streak: own.streak, at: 0 } : { streak: KNOWN_WELL, at: Date.now() }];
    }),
  );
}

/**
 * A demo account that still has to do the test and the review of each stage, and to earn the certificate.
 */
export const giaBao: DemoAccount = {
  account: {
    isOfferedRoads: true,
    profile: { username: 'Gia Bảo', phone: '0900000003', email: 'giabao@example.com' },
  },
  password: 'lumora',
  meets: 'still has the test of each stage to do, and looks back at its year',
  live: reachStageEnds,
  later: {
    season: { league: 1, topPlaces: 0, result: { change: 0, place: 8, told: 0 } },
    earnings: earnForFortnight(),
    yearReview: { is_show_year_end_review_signal: true, is_show_popup: true },
  },
};
