import { levels } from './course/levels';
import { daysAgo } from './days';
import type { Learner } from './learners';
import { createSet, savePhrase } from './lesson-sets';
import { lessonOfLevel, listeningStages } from './listening/course';
import { finishHearing } from './listening/progress';
import { allPhrases, allWords } from './lessons/items';
import { isLearned } from './lessons/memory';
import { DEMO_LEVEL, demoProgress } from './progress';
import type { SpokenDay } from './profile/spoken';
import { finishSounds } from './sounds/missions';

export const DEMO_PASSWORD = 'lumora';

/** To look around with. The second one is in the other group of the app's experiments. */
export const demoAccounts: Omit<Learner, 'id'>[] = [
  {
    token: 'demo',
    profile: { username: 'Minh An', phone: '0900000000', email: 'minhan@example.com' },
  },
  {
    variant: 'B',
    profile: { username: 'Thu Hà', phone: '0900000002', email: 'thuha@example.com' },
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

/** Gives an account the records of somebody who has learned for a fortnight, up to yesterday. */
export function liveFortnight(learner: Learner) {
  learner.progress = demoProgress();

  const days = MINUTES.map((minutes, place) => ({
    day: daysAgo(MINUTES.length - place),
    minutes,
    place,
  })).filter(({ minutes }) => minutes);
  learner.secondsByDay = Object.fromEntries(days.map(({ day, minutes }) => [day, minutes * 60]));
  learner.spokenDays = Object.fromEntries(
    days.map(({ day, minutes, place }) => [day, spokenDay(minutes, place)]),
  );

  const past = levels.filter(({ id }) => id < DEMO_LEVEL);
  finishSounds(learner, past);
  const heard = [...listeningStages[0]!.lessons, ...past.map(({ id }) => lessonOfLevel(id))];
  for (const lesson of heard) if (lesson) finishHearing(learner, lesson);

  const terms = [...allWords, ...allPhrases].filter((term) => isLearned(learner, term));
  const at = Date.now() - DAY;
  learner.memories = Object.fromEntries(
    terms.map(({ id }, index) => [
      id,
      { streak: STREAKS[Math.floor((index * STREAKS.length) / terms.length)]!, at },
    ]),
  );
  SETS.forEach((set) => practisedSet(learner, set));
}
