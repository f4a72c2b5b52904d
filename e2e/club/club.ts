import type { Page, WebSocketRoute } from '@playwright/test';
import { randomBytes } from 'node:crypto';

import { button, expect, putOnDevice, signInOn, test as base } from '../test';

export { expect };

/** Learners who are added at one desk meet in the club. The partner has a device of their own. */
export const test = base.extend<{ partner: Page }>({
  pageClock: 'fast',

  partner: async ({ browser, server, baseURL, pageClock }, provide) => {
    const context = await browser.newContext();
    const page = await context.newPage();
    const id = randomBytes(8).toString('hex');
    const errors = await putOnDevice(page, { id, baseURL, clock: pageClock });
    await signInOn(page, server, { username: PARTNER });
    await provide(page);
    await context.close();
    expect(errors).toEqual([]);
  },
});

export const PARTNER = 'Bảo Anh';

export async function openClub(page: Page) {
  await page.goto('/');
  const start = page.getByText('Bắt đầu ngay');
  const gym = page.getByRole('tab', { name: 'Gym' });
  // A guest is asked first.
  await start.or(gym).waitFor();
  if (await start.isVisible()) await start.click();
  await gym.click();
  await button(page, 'Tìm bạn luyện nói').click();
}

/** Comes as somebody who has been welcomed before, and waits until the rooms are there. */
export async function enterClub(page: Page) {
  const data = { is_watch_instruction_video: true };
  await page.route(/club\/user\/instruction_video/, (route) =>
    route.fulfill({ json: { status: 200, data } }),
  );
  await openClub(page);
  await expect(button(page, 'Tham gia phòng 1')).toBeVisible();
}

export async function seek(page: Page, activity: string) {
  await button(page, 'Tìm bạn chơi ngay').click();
  await button(page, `Tham gia ${activity}`).click();
}

const BROKER = /ovdiscuss-stream\/.*\/websocket/;

/** One of the page's connections to the broker. */
interface Line {
  pass: string;
  session: string;
  /** What was asked of it: "SUBSCRIBE address", "SEND address". */
  said: string[];
  isOpen: boolean;
}

/** The page's connections to the broker from now on, oldest first. */
export function watchLines(page: Page) {
  const lines: Line[] = [];
  page.on('websocket', (socket) => {
    const { pathname, searchParams } = new URL(socket.url());
    if (!BROKER.test(pathname)) return;
    const pass = searchParams.get('authentication') ?? '';
    const session = pathname.split('/').at(-2) ?? '';
    const line: Line = { pass, session, said: [], isOpen: true };
    lines.push(line);
    socket.on('framesent', ({ payload }) => {
      const [, command, address] = /(\w+)\\n.*?destination:([^\\]+)/.exec(String(payload)) ?? [];
      if (address) line.said.push(`${command} ${address}`);
    });
    socket.on('close', () => (line.isOpen = false));
  });
  return lines;
}

/** Messages go out from here on. */
export const waitForChat = (lines: Pick<Line, 'said'>[]) =>
  expect.poll(() => lines.flatMap(({ said }) => said).join()).toContain('/chat/join/');

/** Can cut the page's connections to the broker, and lets none through until it is told to. */
export async function controlBroker(page: Page) {
  const open = new Set<WebSocketRoute>();
  const said: string[] = [];
  let isAway = false;
  await page.route(/ovdiscuss-stream\/info/, (route) =>
    isAway ? route.abort() : route.continue(),
  );
  await page.routeWebSocket(BROKER, (socket) => {
    const server = socket.connectToServer();
    socket.onMessage((message) => {
      said.push(String(message));
      server.send(message);
    });
    open.add(socket);
  });
  return {
    said,
    async stop() {
      isAway = true;
      await Promise.all([...open].map((socket) => socket.close()));
      open.clear();
    },
    start() {
      isAway = false;
    },
  };
}

/** Each message on a topic with this end comes in the place of others: their bodies, in turn. */
export const changeMessages = (
  page: Page,
  end: string,
  change: (body: Record<string, unknown>) => string[],
) =>
  page.routeWebSocket(BROKER, (socket) => {
    socket.connectToServer().onMessage((text) => {
      // "a" and a JSON list with one frame of STOMP.
      const [frame = ''] = String(text).startsWith('a[') ? JSON.parse(String(text).slice(1)) : [];
      const [, head = '', body = ''] = /^(MESSAGE\n.*?)\n\n(.*)\0$/s.exec(frame) ?? [];
      if (!new RegExp(`^destination:.*${end}$`, 'm').test(head)) {
        socket.send(text);
        return;
      }
      const headers = head.replace(/\ncontent-length:\d+/, '');
      for (const other of change(JSON.parse(body))) {
        socket.send(`a${JSON.stringify([`${headers}\n\n${other}\0`])}`);
      }
    });
  });
