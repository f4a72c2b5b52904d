import type { Locator, Page } from '@playwright/test';

import type { LessonLearn } from '../src/constants/word-lesson-codes';
import type { StructStep } from '../src/features/lessons/structure-lessons/step';
import type { LearnExercise, LearnStepData } from '../src/features/lessons/word-lessons/exercise';
import { test as base, expect } from './test';

export { expect };

export const LESSON = '/learnfeed/level/learn-or-practice';
export const SUMMARY = '/learnfeed/level/learn-or-practice-level-summary';

export const exercise = (type: LessonLearn, data: LearnStepData): LearnExercise => ({ type, data });

/**
 * The content of a phrase lesson with one question. A press on "chào buổi sáng" answers it, and ends the
 * lesson.
 */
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

/**
 * Leaves out hidden elements. The next step is already on the page, but hidden. Searches by role ignore it,
 * but all others find it.
 */
export const inSight = (found: Locator) => found.filter({ visible: true });

/** Waits until the lesson shows the exercise with this number, counted from 1. */
export const standsAt = (page: Page, place: number) =>
  expect(progressLine(page)).toHaveAttribute('aria-valuenow', String(place));

interface Options {
  /** Whether the learner is signed in. By default, they are a guest. */
  isSignedIn?: boolean;
  /** Turns on "Chế độ bấm", the mode without speaking. Only for word lessons. */
  isTyping?: boolean;
  /**
   * The code of the mission that contains the lesson. By default, it is the mission that teaches such
   * content for the first time.
   */
  mission?: string;
}

/**
 * An exercise. If it has two forms, for speaking and for typing, it is a list of both, with the spoken one
 * first.
 */
type Forms = LearnExercise | LearnExercise[];

/**
 * Opens lessons from the road, and waits until they can be played. Each lesson is mission 101 of level 1,
 * and its `turn_play` is 7.
 */
interface Lessons {
  /**
   * Opens a lesson with these words. Each word is a list of exercises, which the player puts into teaching
   * order.
   */
  openWords(words: Forms[][], options?: Options): Promise<void>;
  /** Opens a lesson with these phrases. Each phrase is a list of exercises. */
  openPhrases(phrases: LearnExercise[][], options?: Options): Promise<void>;
  /** Opens a lesson with these structures. Each structure is a list of steps. */
  openStructures(structures: StructStep[][], options?: Options): Promise<void>;
  /**
   * Opens a mission with this code, with whatever content the server sends for it. Waits only for the
   * mission's player, not for its content.
   */
  openMission(mission: string, options?: Options): Promise<void>;
  /** Replaces one mission code with another on the whole road. Call it before the lesson is opened. */
  swapMission(code: string, other: string): Promise<unknown>;
}

const swapMission = (page: Page, code: string, other: string) =>
  page.route(/\/learnfeed\/level(\/\d+)?\?/, async (route) => {
    const response = await route.fetch();
    const body = (await response.text()).replaceAll(`"${code}"`, `"${other}"`);
    await route.fulfill({ response, body });
  });

/** The `test` function with a fixture that opens lessons, `lessons`. */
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
      // This trial click waits until the screen has stopped moving and accepts presses.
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
