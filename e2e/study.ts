import type { Page } from '@playwright/test';

import type { LessonData, StepRecord } from '../src/features/study/study-lessons/records';
import { test as base, button, changeReply, expect } from './test';

export { expect };

export const LESSON = '/communicate/lesson_detail_data';
export const SAVE = '/communicate/save_lesson_detail_complete';

export const step = (type: string, data: object = {}): StepRecord => ({ type, data });

/**
 * A step without a player. It only shows "Câu tiếp theo", which tells a test that the step before has ended.
 */
export const plainStep = step('FLEXIBLE_PHRASE_FULL_SENTENCE');
export const nextQuestion = (page: Page) => button(page, 'Câu tiếp theo');

/**
 * Shortens every lesson to one plain step. It has the id of the lesson's last step, whose save marks the
 * lesson as done.
 */
export const keepLastStep = (page: Page) =>
  changeReply(
    page,
    /\/(lesson_detail_data|learn-extend)\?/,
    ({ lesson_details = [] }: LessonData) => ({
      lesson_details: [{ ...lesson_details.at(-1), ...plainStep }],
    }),
  );

interface Options {
  /** Whether the learner is signed in. By default, a guest learns. */
  isSignedIn?: boolean;
  /** The topic that the learner has reached. */
  topic?: number;
  /** The ids of the lessons in that topic that are done. */
  lessons?: number[];
  /** Whether the road opens a lesson's outline before the lesson. True by default. */
  hasOutlines?: boolean;
  /** Makes all lessons guided practices with the tutor. */
  isGuided?: boolean;
}

interface Study {
  /** Opens the communication road, without a greeting. "Bắt đầu học" then opens the next lesson. */
  openRoad(options?: Options): Promise<void>;
  /**
   * Opens a lesson with these steps, without an outline. It is lesson 101, and its `lesson_turn_play` is 7.
   * The steps have the ids 1, 2, 3 and so on. Ends when the first step is there.
   */
  open(steps: StepRecord[], options?: Options & { record?: LessonData }): Promise<void>;
  /** The bodies of the steps' saves so far. */
  saves(): Promise<Record<string, unknown>[]>;
}

/**
 * The `test` function with a `study` fixture: `await study.open([step('LEARNING_CARD', { … }), plainStep])`.
 */
export const test = base.extend<{ study: Study }>({
  pageClock: 'fast',

  study: async ({ page, server, signIn }, provide) => {
    async function openRoad({ isSignedIn, topic, lessons, ...options }: Options = {}) {
      const { hasOutlines = true, isGuided = false } = options;
      await page.route(/\/communicate\/(topics|lessons)\?/, async (route) => {
        const response = await route.fetch();
        const json = JSON.parse(await response.text(), (key, value) => {
          if (key === 'has_outline') return value && hasOutlines;
          return isGuided && value?.lesson_id ? { ...value, type: 'DELIBERATE_PRACTICE' } : value;
        });
        json.data.popups = [];
        await route.fulfill({ response, json });
      });
      const { token } = isSignedIn ? await signIn() : { token: undefined };
      await server.standAt({ token, road: 'GIAO_TIEP', topic, lessons });
      await page.goto('/');
      if (!isSignedIn) await button(page, 'Bắt đầu ngay').click();
    }

    await provide({
      openRoad,

      async open(steps, { record, ...options } = {}) {
        const lesson_details = steps.map((each, index) => ({
          lesson_detail_id: index + 1,
          ...each,
        }));
        const lesson = { lesson_id: 101, lesson_turn_play: 7, lesson_details, ...record };
        await server.answerWith(LESSON, lesson);
        await server.answerWith(SAVE, {});
        await openRoad({ ...options, hasOutlines: false });
        await button(page, 'Bắt đầu học').click();
        // The step may have opened another screen above itself, so it needn't be visible.
        if (!options.isGuided) await expect(page.getByTestId('study-step')).toBeAttached();
      },

      saves: async () =>
        (await server.received(SAVE)).map(({ body }) => body as Record<string, unknown>),
    });
    await page.unrouteAll({ behavior: 'ignoreErrors' });
  },
});
