import type { Locator, Page } from '@playwright/test';

import type { LessonLearn } from '../src/constants/word-lesson-codes';
import type { StructStep } from '../src/features/lessons/structure-lessons/step';
import type { LearnExercise, LearnStepData } from '../src/features/lessons/word-lessons/exercise';
import { test as base, expect } from './test';

export { expect };

export const LESSON = '/learnfeed/level/learn-or-practice';
export const SUMMARY = '/learnfeed/level/learn-or-practice-level-summary';

export const exercise = (type: LessonLearn, data: LearnStepData): LearnExercise => ({ type, data });

/** Phrases that one press on "chào buổi sáng" ends. */
export const ONE_QUESTION = [
  [
    exercise('LEARN_CHOOSE_MEANING_PHRASE', {
      word: 'good morning',
      answer_1: 'chào buổi sáng',
      answer_2: 'tạm biệt',
      answer_3: 'cảm ơn',
      answer_4: 'xin lỗi',
    }),
  ],
];

export const progressLine = (page: Page) =>
  page.getByRole('progressbar', { name: 'Tiến trình bài học' });

/** The next step is on the page already, out of sight. Only a search by role passes it over. */
export const inSight = (found: Locator) => found.filter({ visible: true });

/** Waits until the lesson stands on its how-manieth exercise. */
export const standsAt = (page: Page, place: number) =>
  expect(progressLine(page)).toHaveAttribute('aria-valuenow', String(place));

interface Options {
  /** Else a guest learns. */
  isSignedIn?: boolean;
  /** Word lessons only: the learner has left "Chế độ bấm" on. */
  isTyping?: boolean;
  /** The mission's code, where it isn't the one that learns such a lesson first. */
  mission?: string;
}

/** An exercise in its one form, or in both: the spoken one first. */
type Forms = LearnExercise | LearnExercise[];

/**
 * Each opens a lesson from the road and ends when it can be played. It is the mission 101 of level 1,
 * and its attempt is number 7.
 */
interface Lessons {
  /** Words, each a list of exercises. The player puts them into teaching order. */
  openWords(words: Forms[][], options?: Options): Promise<void>;
  /** Phrases, each a list of exercises. */
  openPhrases(phrases: LearnExercise[][], options?: Options): Promise<void>;
  /** Structures, each a list of steps. */
  openStructures(structures: StructStep[][], options?: Options): Promise<void>;
  /** Whatever the server answers for a mission of this code; ends when the player is there. */
  openMission(mission: string, options?: Options): Promise<void>;
  /** Before that: the road's missions of one code get another, whatever the course holds. */
  swapMission(code: string, other: string): Promise<unknown>;
}

const swapMission = (page: Page, code: string, other: string) =>
  page.route(/\/learnfeed\/level(\/\d+)?\?/, async (route) => {
    const response = await route.fetch();
    const body = (await response.text()).replaceAll(`"${code}"`, `"${other}"`);
    await route.fulfill({ response, body });
  });

/** `test` with `lessons`: `await lessons.openWords([[exercise('PRACTICE_WORD', { … })]])`. */
export const test = base.extend<{ lessons: Lessons }>({
  pageClock: 'fast',

  lessons: async ({ page, server, signIn }, provide) => {
    async function openMission(mission: string, { isSignedIn, isTyping }: Options = {}) {
      if (mission !== 'hoc_tu') await swapMission(page, 'hoc_tu', mission);
      await server.answerWith('GET /learnfeed/learn_mode', {
        current_learn_mode: isTyping ? 'TYPING' : 'SPEAKING',
        mode_index: isTyping ? 1 : 0,
      });
      const { token } = isSignedIn ? await signIn() : { token: undefined };
      await server.standAt({ token, road: 'TU_VUNG', level: 1 });
      await page.goto('/');
      if (!isSignedIn) await page.getByRole('button', { name: 'Bắt đầu ngay' }).click();
      await page.getByRole('button', { name: 'Bắt đầu', exact: true }).click();
      // A trial waits until the screen has come to rest and takes presses.
      await page.getByRole('button', { name: 'Dừng học' }).click({ trial: true });
    }

    async function open(mission: string, data_detail: unknown, options: Options = {}) {
      await server.answerWith(LESSON, { data_detail, turn_play: 7 });
      await openMission(options.mission ?? mission, options);
      await expect(page.getByRole('progressbar', { name: 'Đang tải' })).toBeHidden();
    }

    await provide({
      openMission,
      swapMission: (code, other) => swapMission(page, code, other),
      openWords: (words, options) =>
        open(
          'hoc_tu',
          words.map((word) => word.map((forms) => [forms].flat())),
          options,
        ),
      openPhrases: (phrases, options) => open('hoc_cum', phrases, options),
      openStructures: (structures, options) => open('hoc_cau_truc', structures, options),
    });
    await page.unrouteAll({ behavior: 'ignoreErrors' });
  },
});
