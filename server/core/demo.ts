import { levels, type Mission } from '../course/levels';
import { createSet, savePhrase } from '../features/gym/lesson-sets/sets';
import { allPhrases, allWords } from '../features/lessons/lessons/items';
import { isLearned } from '../features/lessons/lessons/memory';
import { lessonOfLevel, listeningStages } from '../features/listening/listening-lessons/course';
import { finishHearing } from '../features/listening/listening-lessons/progress';
import { finishSounds } from '../features/sounds/sound-lessons/missions';
import type { SpokenDay } from '../speech/spoken';
import { daysAgo } from './days';
import type { Learner } from './learners';
import { DEMO_LEVEL, demoProgress, progressAt } from './progress';

export const DEMO_PASSWORD = 'lumora';

interface DemoAccount {
  account: Omit<Learner, 'id'>;
  /** Gives the account the records of what it has done. */
  live: (learner: Learner) => void;
}

/**
 * To look around with. The second one is in the other group of the app's experiments, the third one at
 * the end of each stage.
 */
export const demoAccounts: DemoAccount[] = [
  {
    account: {
      token: 'demo',
      profile: { username: 'Minh An', phone: '0900000000', email: 'minhan@example.com' },
    },
    live: liveFortnight,
  },
  {
    account: {
      variant: 'B',
      profile: { username: 'Thu Hà', phone: '0900000002', email: 'thuha@example.com' },
    },
    live: liveFortnight,
  },
  {
    account: {
      isOfferedRoads: true,
      profile: { username: 'Gia Bảo', phone: '0900000003', email: 'giabao@example.com' },
    },
    live: reachStageEnds,
  },
];

/** The minutes of each day, yesterday's last. */
const MINUTES = [6, 11, 8, 0, 12, 10, 14, 9, 0, 13, 7, 12, 15, 11];

/** How well these sounds were said at first, in percent. */
const SOUNDS = { θ: 41, ð: 48, r: 56, z: 62, ʃ: 70, æ: 74, s: 80, t: 84, iː: 88, m: 93 };

/** What was said best on the last two days. The course's voice stands in for the learner's. */
const BEST = [
  { text: 'Nice to meet you!', voice: 'nice-to-meet-you' },
  { text: 'Where are you from?', voice: 'where-are-you-from' },
];

/** Right answers in a row, of the words learned first and of those learned last. */
const STREAKS = [5, 4, 3, 2, 1, 0];

const SETS = [
  { name: 'Ở quán cà phê', phrases: ['No sugar, please', 'For here or to go?'] },
  {
    name: 'Làm quen',
    phrases: ['Where are you from?', 'Nice to meet you!'],
    scores: [68, 91],
  },
];

const DAY = 24 * 60 * 60 * 1000;

/** Somebody gets a little better every day. */
function spokenDay(minutes: number, place: number): SpokenDay {
  const takes = minutes * 2;
  const average = (percent: number, count = takes) => ({
    count,
    total: (Math.min(98, percent + place + (place % 3)) / 100) * count,
  });
  const best = BEST[place - (MINUTES.length - BEST.length)];
  return {
    presses: takes + 3,
    takes: average(68),
    words: minutes * 6,
    sounds: Object.fromEntries(
      Object.entries(SOUNDS).map(([sign, percent]) => [sign, average(percent, minutes)]),
    ),
    best: best && { text: best.text, score: 0.9, audio: `/media/voices/${best.voice}.mp3` },
  };
}

function practisedSet(learner: Learner, { name, phrases, scores }: (typeof SETS)[number]) {
  const set = createSet(learner, name);
  phrases.forEach((text, index) => {
    const phrase = savePhrase(learner, set, text);
    const score = scores?.[index];
    if (!score) return;
    const score_detail = text.split(' ').map((word) => ({
      letters: [...word].map((letter, place) => ({
        letter,
        score: place % 4 ? score : score - 30,
      })),
    }));
    phrase.practised = { score, score_detail };
  });
}

/** Somebody has learned and spoken for a fortnight, up to yesterday. */
function speakForFortnight(learner: Learner) {
  const days = MINUTES.map((minutes, place) => ({
    day: daysAgo(MINUTES.length - place),
    minutes,
    place,
  })).filter(({ minutes }) => minutes);
  learner.secondsByDay = Object.fromEntries(days.map(({ day, minutes }) => [day, minutes * 60]));
  learner.spokenDays = Object.fromEntries(
    days.map(({ day, minutes, place }) => [day, spokenDay(minutes, place)]),
  );
}

const learnedTerms = (learner: Learner) =>
  [...allWords, ...allPhrases].filter((term) => isLearned(learner, term));

/** In the middle of both roads. */
function liveFortnight(learner: Learner) {
  learner.progress = demoProgress();
  speakForFortnight(learner);

  const past = levels.filter(({ id }) => id < DEMO_LEVEL);
  finishSounds(learner, past);
  const heard = [...listeningStages[0]!.lessons, ...past.map(({ id }) => lessonOfLevel(id))];
  for (const lesson of heard) if (lesson) finishHearing(learner, lesson);

  const terms = learnedTerms(learner);
  const at = Date.now() - DAY;
  learner.memories = Object.fromEntries(
    terms.map(({ id }, index) => [
      id,
      { streak: STREAKS[Math.floor((index * STREAKS.length) / terms.length)]!, at },
    ]),
  );
  SETS.forEach((set) => practisedSet(learner, set));
}

/** What ends a stage, and the two last missions of the level behind the first one. */
const isLeftOut = ({ id, type }: Mission) =>
  ['test_cuoi_chang', 'danh_gia_chang', 'chung_chi_hoan_thanh'].includes(type) ||
  [705, 706].includes(id);

const DONE_TOPICS = 10;

/** How many are due, by their streak. A phrase has one kind of exercise less than a word. */
const DUE = { WORD: [1, 1, 1, 2], PHRASE: [1, 1, 1] };

/** Such a term comes back in a month. */
const KNOWN_WELL = 5;

/** At the end of each stage there is still something to do. */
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
