import type { Page } from '@playwright/test';

import type { QuestionCode, QuestionOf } from '../src/features/tests/stage-test/records';
import type { TestModule } from '../src/features/tests/stage-test/requests';
import { test as base, button, expect, learnTab } from './test';

export { expect };

export const TEST = '/stage_test';
export const SAVE = '/stage_test/save_result/';
export const RESULT = '/stage_test/final_result';

/** Returns a question. Its `subtype` decides which other fields it has. */
export const question = <Code extends QuestionCode>(
  subtype: Code,
  question_id: number,
  data: Omit<QuestionOf<Code>, 'subtype' | 'question_id'>,
) => ({ subtype, question_id, ...data }) as unknown as QuestionOf<Code>;

/** Returns a question with two answers: "Đúng n" is right, "Sai n" is wrong, and n is the question's id. */
export const choice = (question_id: number, data: { is_pass?: boolean } = {}) =>
  question('vocabulary_translate', question_id, {
    description: 'Chọn đáp án',
    question: `Câu số ${question_id}`,
    answers: [
      { answer: `Đúng ${question_id}`, is_correct: true },
      { answer: `Sai ${question_id}`, is_correct: false },
    ],
    ...data,
  });

interface StageTests {
  /**
   * Opens the start screen of a test with these sections. The test is mission 101, and its `turn_play` is 3.
   */
  openStart(sections: TestModule, options?: Options): Promise<void>;
  /** Opens a test with these sections, and starts it. */
  open(sections: TestModule, options?: Options): Promise<void>;
  /** Opens the test again from the road, now with these sections, and starts it. */
  openAgain(sections: TestModule): Promise<void>;
  /** Opens the details of a finished test. The questions contain the learner's saved answers. */
  lookBack(sections: TestModule, scores?: object): Promise<void>;
  /** The bodies of the saves so far. */
  saves(): Promise<Record<string, unknown>[]>;
}

interface Options {
  /** Whether the learner's day is summed up after the test. */
  hasReturnFlow?: boolean;
}

/** Turns the missions that teach new words into stage tests. This includes the road's first mission. */
export async function swapMission(page: Page, { hasReturnFlow }: Options = {}) {
  await page.route(/\/learnfeed\/level(\/\d+)?\?/, async (route) => {
    const response = await route.fetch();
    const body = (await response.text()).replaceAll('"hoc_tu"', '"test_cuoi_chang"');
    const json = JSON.parse(body);
    if (hasReturnFlow) json.data.retention_ab_type = 'B';
    await route.fulfill({ response, json });
  });
}

/** The `test` function with a `stageTest` fixture: `await stageTest.open({ vocabulary: [choice(1)] })`. */
export const test = base.extend<{ stageTest: StageTests }>({
  pageClock: 'fast',

  stageTest: async ({ page, server, signIn }, provide) => {
    async function openFromRoad(sections: TestModule) {
      await server.answerWith(`GET ${TEST}`, { ...sections, turn_play: 3 });
      await button(page, 'Bắt đầu').click();
      await expect(page.getByText('Bạn đã sẵn sàng chưa?')).toBeVisible();
    }

    async function openStart(sections: TestModule, options?: Options) {
      await server.answerWith(SAVE, {});
      await swapMission(page, options);
      const { token } = await signIn();
      await server.standAt({ token, road: 'TU_VUNG', level: 1 });
      await page.goto('/');
      await expect(learnTab(page)).toBeVisible();
      await openFromRoad(sections);
    }

    async function open(sections: TestModule, options?: Options) {
      await openStart(sections, options);
      await button(page, 'Bắt đầu').click();
    }

    await provide({
      openStart,
      open,

      async openAgain(sections) {
        await openFromRoad(sections);
        await button(page, 'Bắt đầu').click();
      },

      async lookBack(module, scores = {}) {
        await server.answerWith(RESULT, { total_score: 40, ...scores, module });
        // A test whose questions are all answered leads straight to its result.
        await open({ vocabulary: [choice(1, { is_pass: true })] });
        await button(page, 'Xem chi tiết').click({ timeout: 20_000 });
      },

      saves: async () =>
        (await server.received(SAVE)).map(({ body }) => body as Record<string, unknown>),
    });
    await page.unrouteAll({ behavior: 'ignoreErrors' });
  },
});
