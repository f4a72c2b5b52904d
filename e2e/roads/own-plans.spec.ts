import type { Page } from '@playwright/test';

import { soundCourse } from '../../server/features/sounds/sound-lessons/course';
import { expect, test } from '../study';
import { button, learnTab, type ServerDesk } from '../test';
import { playLesson, talkWithTutor } from '../whole-study';

test.use({ permissions: ['microphone'], pageClock: 'fast' });
test.describe.configure({ timeout: 300_000 });

const SLOW = { timeout: 40_000 };

const shot = async (page: Page, name: string) =>
  page.screenshot({ path: `/tmp/s2p/${test.info().title.slice(0, 12)}-${Date.now()}-${name}.png` });

async function cook(page: Page, choices: string[]) {
  for (const choice of choices) await button(page, choice).click(SLOW);
  await expect(button(page, 'Bắt đầu học')).toBeVisible(SLOW);
  await shot(page, 'plan');
}

async function playSound(page: Page, server: ServerDesk) {
  const [sound] = soundCourse;
  const say = async () => {
    const checks = async () => (await server.received('/speech')).length;
    const before = await checks();
    await button(page, 'Ghi âm').click(SLOW);
    await expect.poll(checks, SLOW).toBe(before + 1);
  };
  const sayUntil = async (wayOn: string) => {
    await expect(async () => {
      await say();
      await expect(button(page, wayOn)).toBeEnabled({ timeout: 3000 });
    }).toPass();
    const pressed = await button(page, wayOn).elementHandle();
    await pressed!.click();
    await pressed!.waitForElementState('hidden');
  };
  await button(page, 'Vào luyện tập ngay').click(SLOW);
  for (const wayOn of ['Tiếp tục', 'Tiếp tục', 'Hoàn thành']) await sayUntil(wayOn);
  await button(page, 'Tiếp tục').click(SLOW);
  for (const [index, [, lower]] of sound!.pairs.entries()) {
    await say();
    await button(page, new RegExp(`^${lower}`)).click();
    await sayUntil(index ? 'Hoàn thành' : 'Cặp từ tiếp theo');
  }
  await button(page, 'Tiếp tục').click(SLOW);
  for (const [index, [answer]] of sound!.pairs.entries()) {
    await button(page, answer).click();
    await sayUntil(index ? 'Hoàn thành' : 'Tiếp tục');
  }
}

async function playListening(page: Page) {
  await page.locator('[role=button] img[src*="teacher"]').click(SLOW);
  await button(page, 'London').click(SLOW);
  for (const word of ['meet', 'student']) await button(page, word).click(SLOW);
  await button(page, 'Kiểm tra').click();
  await button(page, 'Tiếp tục').click();
  await page.getByRole('radio', { name: 'from' }).click(SLOW);
  await button(page, 'Kiểm tra').click();
  await button(page, 'Tiếp tục').click();
  await button(page, 'Làm quen với nhau').click(SLOW);
}

/** Cuts a lesson down to its last step. */
async function playLastIntro(page: Page) {
  await button(page, 'Bắt đầu').click(SLOW);
}

const SKILLS: Record<string, (page: Page, server: ServerDesk) => Promise<unknown>> = {
  'Nghe hiểu': async (page) => {
    await button(page, 'Học tiếp').click();
    await playListening(page);
  },
  'Phát âm': async (page, server) => {
    await button(page, 'Học tiếp').click();
    await playSound(page, server);
  },
  'Phản xạ': async (page) => {
    await page.route(/lesson_detail_data/, async (route) => {
      const response = await route.fetch();
      const json = await response.json();
      const { lesson_detail_id } = json.data.lesson_details.at(-1);
      json.data.lesson_details = [{ ...json.data.lesson_details[0], lesson_detail_id }];
      await route.fulfill({ response, json });
    });
    await button(page, 'Học tiếp').click();
    await playLastIntro(page);
    await page.unroute(/lesson_detail_data/);
  },
  'Trò chuyện': async (page, server) => {
    await playLesson(page, server, button(page, 'Học tiếp'));
    await shot(page, 'film-end');
    await button(page, 'Học tiếp').click(SLOW);
    await shot(page, 'film-question');
    await button(page, 'Hơi khó với mình').click(SLOW);
  },
};

for (const [skill, playSecond] of Object.entries(SKILLS)) {
  test(`plan ${skill}`, async ({ page, server, signIn }) => {
    const { token } = await signIn();
    await server.standAt({ token, road: 'GIAO_TIEP', topic: 3, plans: 'B' });
    await page.goto('/');
    await button(page, 'Tự tạo bài học của mình').click();
    const pace = skill === 'Phát âm' ? 'Nhanh và gọn' : 'Chậm mà chắc';
    await cook(page, [pace, 'Nói vừa phải', skill, 'Ăn uống']);

    if (pace === 'Chậm mà chắc') {
      await button(page, 'Bắt đầu học').click();
      await shot(page, 'outline');
      await playLesson(page, server, button(page, 'Học cơ bản'));
    } else await playLesson(page, server, button(page, 'Bắt đầu học'));
    await expect(page.getByText('Món đầu tiên thế nào, bạn ơi?')).toBeVisible(SLOW);
    await shot(page, 'question');
    await button(page, 'Ngon! Cho mình món tiếp theo').click();
    await expect(page.getByText('Còn 2 món nữa thôi!')).toBeVisible(SLOW);
    await shot(page, 'second');

    await playSecond(page, server);
    await expect(page.getByText('Còn 1 món nữa thôi!')).toBeVisible(SLOW);
    await shot(page, 'third');

    await button(page, 'Học tiếp').click();
    await button(page, 'Bắt đầu').click(SLOW);
    await talkWithTutor(page);
    await shot(page, 'talked');
    await button(page, 'Xem kết quả').click(SLOW);
    await expect(page.getByText('Bạn đã học hết thực đơn rồi!')).toBeVisible(SLOW);
    await shot(page, 'done');
    await button(page, 'Học tiếp theo nguyên liệu cũ').click();
    await expect(page.getByText('Thực đơn của bạn đây!')).toBeVisible(SLOW);
    await shot(page, 'renewed');
    await page.getByLabel('Đóng').first().click();
    await expect(learnTab(page)).toBeVisible(SLOW);
  });
}
