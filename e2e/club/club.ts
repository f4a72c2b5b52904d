import type { Browser, Page } from '@playwright/test';
import { randomBytes } from 'node:crypto';

import { setClock, type Clock } from '../fast-clock';
import { button, expect, putOnDevice, signInOn, test as base, type ServerDesk } from '../test';

export { expect };

interface Scene {
  browser: Browser;
  server: ServerDesk;
  baseURL?: string;
  pageClock: Clock;
}

/**
 * Signs in another learner, on a device of their own. All learners of a journey are in the same club, so
 * they can meet there.
 */
async function bring(
  username: string,
  { browser, server, baseURL, pageClock }: Scene,
  provide: (page: Page) => Promise<void>,
) {
  const context = await browser.newContext();
  const page = await context.newPage();
  const id = randomBytes(8).toString('hex');
  const errors = await putOnDevice(page, { id, baseURL, clock: pageClock });
  await signInOn(page, server, { username });
  await provide(page);
  await context.close();
  expect(errors).toEqual([]);
}

export const PARTNER = 'Bảo Anh';

export const test = base.extend<{ partner: Page; spectator: Page }>({
  pageClock: 'fast',

  partner: ({ browser, server, baseURL, pageClock }, provide) =>
    bring(PARTNER, { browser, server, baseURL, pageClock }, provide),
  spectator: ({ browser, server, baseURL, pageClock }, provide) =>
    bring('Thu Hà', { browser, server, baseURL, pageClock }, provide),
});

export async function openClub(page: Page) {
  await page.goto('/');
  const start = page.getByText('Bắt đầu ngay');
  const gym = page.getByRole('tab', { name: 'Gym' });
  // A guest sees the start screen first.
  await start.or(gym).waitFor();
  if (await start.isVisible()) await start.click();
  await gym.click();
  await button(page, 'Tìm bạn luyện nói').click();
}

/** Opens the club as a learner who has been welcomed before, and waits until the rooms are shown. */
export async function enterClub(page: Page) {
  const data = { is_watch_instruction_video: true };
  await page.route(/club\/user\/instruction_video/, (route) =>
    route.fulfill({ json: { status: 200, data } }),
  );
  await openClub(page);
  await button(page, 'Tham gia phòng 1').waitFor();
}

export async function seek(page: Page, activity: string) {
  await button(page, 'Tìm bạn chơi ngay').click();
  await setClock(page, 'real');
  await button(page, `Tham gia ${activity}`).click();
}

/**
 * Enters a room through its card in the lobby. From then on, the clock runs at its normal speed, because the
 * learner must act before the room's countdowns end.
 */
export async function visitRoom(page: Page, card: string) {
  await setClock(page, 'real');
  await button(page, card).click();
}

export async function leaveRoom(page: Page) {
  await button(page, 'Đóng').click();
  await button(page, 'Thoát').click();
}

/** A text that shows a learner's role in a room, before the game begins. */
const SIGHTS = {
  owner1: 'Bắt đầu ngay',
  owner2: 'Tôi đã sẵn sàng',
  guest: 'Bạn đang xem trực tiếp',
};

export const expectRole = (page: Page, role: keyof typeof SIGHTS) =>
  expect(page.getByText(SIGHTS[role])).toBeVisible();

/**
 * The button for a message to another player in the room, found by their given name. Without a name, any
 * player matches.
 */
export const playerIn = (page: Page, name = '') =>
  page.getByRole('button', { name: `Nhắn tin cho ${name}` });

/** The buttons that choose an activity. */
export const WORDS = /^Đoán từ/;
export const TALK = /^Trò chuyện/;

/** The second player gets ready, and the first one starts the game. */
export async function begin(first: Page, second: Page) {
  // After the first click, this button turns into one that leaves the room. The second click must not press
  // it.
  await button(second, 'Tôi đã sẵn sàng').dblclick();
  await button(first, 'Bắt đầu ngay').click();
}

/** Both learners enter the empty room, and start a game. */
export async function openGame(first: Page, second: Page, activity: RegExp) {
  await Promise.all([enterClub(first), enterClub(second)]);
  await visitRoom(first, 'Tham gia phòng 1');
  await button(first, activity).click();
  await visitRoom(second, 'Tham gia phòng 1');
  await begin(first, second);
}

/**
 * Ends the current phase of the game. `seeNext` must wait until the next phase is shown. Later phases of the
 * same kind last 300 s, which is long enough for the rest of the journey.
 */
export async function endPhase(
  server: ServerDesk,
  phase: 'playing' | 'pre_switch' | 'talk',
  seeNext: () => Promise<void>,
) {
  await server.setGame({ [phase]: 0 });
  await seeNext();
  await server.setGame({ [phase]: 300 });
}

const BROKER = /ovdiscuss-stream\/.*\/websocket/;

/**
 * Reads the STOMP frame in a WebSocket message. The message is a JSON array with one item, and has an "a"
 * before it if the broker has sent it.
 */
function readFrame(message: string) {
  const [frame = ''] = /^a?\[/.test(message) ? JSON.parse(message.replace(/^a/, '')) : [];
  const [, command, head = '', body = ''] = /^(\w+)\n(.*?)\n\n(.*)\0$/s.exec(frame) ?? [];
  const [, address] = /^destination:(.*)$/m.exec(head) ?? [];
  return { command, head, address, body };
}

/** One of the page's connections to the club's message broker. */
interface Line {
  pass: string;
  session: string;
  /** The page's requests, such as "SUBSCRIBE address" or "SEND address". */
  said: string[];
  /**
   * The messages that the page has sent to its room: the end of the address, and the body. An example is
   * `["ready/1", undefined]`.
   */
  sent: [to: string, body?: object][];
  isOpen: boolean;
}

/** Collects the page's connections to the broker from now on, oldest first. */
export function watchLines(page: Page) {
  const lines: Line[] = [];
  page.on('websocket', (socket) => {
    const { pathname, searchParams } = new URL(socket.url());
    if (!BROKER.test(pathname)) return;
    const pass = searchParams.get('authentication') ?? '';
    const session = pathname.split('/').at(-2) ?? '';
    const line: Line = { pass, session, said: [], sent: [], isOpen: true };
    lines.push(line);
    socket.on('framesent', ({ payload }) => {
      const { command, address, body } = readFrame(String(payload));
      if (!address) return;
      line.said.push(`${command} ${address}`);
      const [, to] = /\/v2\/[^/]+\/(.*)/.exec(address) ?? [];
      if (to && command === 'SEND') line.sent.push([to, body ? JSON.parse(body) : undefined]);
    });
    socket.on('close', () => (line.isOpen = false));
  });
  return lines;
}

/** Waits until the page has joined the chat. Only then can it send messages. */
export const waitForChat = (lines: Pick<Line, 'said'>[]) =>
  expect.poll(() => lines.flatMap(({ said }) => said).join()).toContain('/chat/join/');

/**
 * Lets a journey cut the page's connections to the broker. After `stop`, new connections fail until `start`
 * is called.
 */
export async function controlBroker(page: Page) {
  const open = new Set<{ close: () => Promise<void> }>();
  const said: string[] = [];
  let isAway = false;
  let isDeaf = false;
  await page.route(/ovdiscuss-stream\/info/, (route) =>
    isAway ? route.abort() : route.continue(),
  );
  await page.routeWebSocket(BROKER, (socket) => {
    const server = socket.connectToServer();
    socket.onMessage((message) => {
      said.push(String(message));
      if (!isDeaf) server.send(message);
    });
    open.add(socket).add(server);
  });
  return {
    said,
    async stop() {
      isAway = true;
      await Promise.all([...open].map((socket) => socket.close()));
      open.clear();
    },
    start() {
      isAway = isDeaf = false;
    },
    /** Keeps the connections open, but drops what the page sends. */
    deafen() {
      isDeaf = true;
    },
  };
}

/**
 * Replaces the messages on topics that end with `end`, a regular expression. `change` gets the body of each
 * message, and returns the bodies that the page gets instead.
 */
export const changeMessages = (
  page: Page,
  end: string,
  change: (body: Record<string, unknown>) => string[],
) =>
  page.routeWebSocket(BROKER, (socket) => {
    socket.connectToServer().onMessage((text) => {
      const { command, head, address = '', body } = readFrame(String(text));
      if (command !== 'MESSAGE' || !new RegExp(`${end}$`).test(address)) {
        socket.send(text);
        return;
      }
      const headers = head.replace(/^content-length:.*\n?/m, '');
      for (const other of change(JSON.parse(body))) {
        socket.send(`a${JSON.stringify([`${command}\n${headers}\n\n${other}\0`])}`);
      }
    });
  });
