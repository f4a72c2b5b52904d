import { daysAgo, today } from '../core/days';
import type { Learner } from '../core/learner';
import { progressAt, type Progress } from '../core/progress';
import { levels } from '../course/levels';
import { talkStages, topicsOf } from '../course/topics';
import { STAGE_PATHS } from '../features/account/campaigns/routes';
import { createSet, savePhrase } from '../features/gym/lesson-sets/sets';
import { allPhrases, allWords } from '../features/lessons/lesson-base/items';
import { isLearned } from '../features/lessons/lesson-base/memory';
import { lessonOfLevel, listeningStages } from '../features/listening/listening-lessons/course';
import { finishHearing } from '../features/listening/listening-lessons/progress';
import { finishSounds } from '../features/sounds/sound-lessons/missions';
import type { SpokenDay } from '../speech/spoken';

/** How many minutes the account has learned on each day, up to yesterday. */
const MINUTES = [6, 11, 8, 0, 12, 10, 14, 9, 0, 13, 7, 12, 15, 11];

/** The score of each sound at the beginning of the fortnight, in percent. */
const SOUNDS = {
  θ: 41,
  ð: 48,
  ɪ: 52,
  r: 56,
  eɪ: 59,
  z: 62,
  ʃ: 70,
  æ: 74,
  s: 80,
  t: 84,
  iː: 88,
  m: 93,
};

/** The best takes of the last two days. The course's voice stands in for the learner's. */
const BEST = [
  { text: 'Nice to meet you!', voice: 'nice-to-meet-you' },
  { text: 'Where are you from?', voice: 'where-are-you-from' },
];

/** Streaks of right answers. The words that were learned first have the longest. */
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

/** What the account said on one day. Its scores rise over the fortnight. */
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

/** The days of learning in the fortnight, which ended yesterday. */
const learnedDays = () =>
  MINUTES.map((minutes, place) => ({
    day: daysAgo(MINUTES.length - place),
    minutes,
    place,
  })).filter(({ minutes }) => minutes);

/** Records a fortnight of learning and speaking. */
export function speakForFortnight(learner: Learner) {
  const days = learnedDays();
  learner.secondsByDay = Object.fromEntries(days.map(({ day, minutes }) => [day, minutes * 60]));
  learner.spokenDays = Object.fromEntries(
    days.map(({ day, minutes, place }) => [day, spokenDay(minutes, place)]),
  );
}

/**
 * League points for each day of learning and for today. Without today's points, the account would have none
 * on a Monday, when a new week begins.
 */
export const earnForFortnight = (): Learner['earnings'] =>
  Object.fromEntries(
    [...learnedDays().map(({ day }) => day), today()].map((day) => [
      `HOC_TU/${day}`,
      { day, activity_score: 40, bonus_score: 10 },
    ]),
  );

export const learnedTerms = (learner: Learner) =>
  [...allWords, ...allPhrases].filter((term) => isLearned(learner, term));

/** The level and the topic that the account has reached. */
const REACHED = { level: 10, topic: 20 };

/**
 * Fields of an account that has chosen the communication road. They mark some popups and a campaign as seen,
 * because these would be shown in place of the account's other greetings.
 */
export const pastInvitations = {
  road: 'GIAO_TIEP',
  donePopups: ['ENABLE_LEVEL_TEST_A1', 'DELIBERATE_PRACTICE'],
  readCampaigns: [String(STAGE_PATHS[2])],
} satisfies Partial<Learner>;

/**
 * The progress of an account that has finished A1. In the later topics that it has reached, it has left out
 * the talks with the tutor.
 */
function progressAfter(): Progress {
  const { missions, lessons } = progressAt(REACHED);
  const talks = topicsOf(talkStages.filter(({ level }) => level !== 'A1'))
    .flatMap((topic) => topic.lessons)
    .filter(({ type }) => type === 'GPT_PRODUCE')
    .map(({ id }) => id);
  return {
    missions: { ...missions, 1001: 1, 1002: 2 },
    lessons: [...lessons.filter((id) => !talks.includes(id)), 2001, 2002],
  };
}

/** Gives an account a fortnight of learning, which ends in the middle of both roads. */
export function liveFortnight(learner: Learner) {
  learner.progress = progressAfter();
  speakForFortnight(learner);

  const past = levels.filter(({ id }) => id < REACHED.level);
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
