import type { Page } from '@playwright/test';

import type { QuestionCode, QuestionOf } from '../src/features/tests/stage-test/records';
import type { TestModule } from '../src/features/tests/stage-test/requests';
import { test as base, button, expect, learnTab } from './test';

export { expect };

export const TEST = '/stage_test';
export const SAVE = '/stage_test/save_result/';
export const RESULT = '/stage_test/final_result';

/** The question of a kind; its other fields depend on that. */
export const question = <Code extends QuestionCode>(
  subtype: Code,
  question_id: number,
  data: Omit<QuestionOf<Code>, 'subtype' | 'question_id'>,
) => ({ subtype, question_id, ...data }) as unknown as QuestionOf<Code>;

/** One of two answers is right: "Đúng n", and not "Sai n". */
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
  /** The start screen of the test with these sections. It is the mission 101, in its attempt 3. */
  openStart(sections: TestModule, options?: Options): Promise<void>;
  /** The same, and on to the first open question. */
  open(sections: TestModule, options?: Options): Promise<void>;
  /** From the road, and the server sends these sections now. */
  openAgain(sections: TestModule): Promise<void>;
  /** Looks back at a test whose questions were saved like this. */
  lookBack(sections: TestModule, scores?: object): Promise<void>;
  /** The bodies of the saves so far. */
  saves(): Promise<Record<string, unknown>[]>;
}

interface Options {
  /** The return flow comes after it. */
  hasReturnFlow?: boolean;
}

/** The road's first mission is a stage test. */
export async function swapMission(page: Page, { hasReturnFlow }: Options = {}) {
  await page.route(/\/learnfeed\/level(\/\d+)?\?/, async (route) => {
    const response = await route.fetch();
    const body = (await response.text()).replaceAll('"hoc_tu"', '"test_cuoi_chang"');
    const json = JSON.parse(body);
    if (hasReturnFlow) json.data.retention_ab_type = 'B';
    await route.fulfill({ response, json });
  });
}

/** `test` with `stageTest`: `await stageTest.open({ vocabulary: [choice(1)] })`. */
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
        // Nothing is left to ask, so the start leads to the result.
        await open({});
        await button(page, 'Xem chi tiết').click({ timeout: 20_000 });
      },

      saves: async () =>
        (await server.received(SAVE)).map(({ body }) => body as Record<string, unknown>),
    });
    await page.unrouteAll({ behavior: 'ignoreErrors' });
  },
});
