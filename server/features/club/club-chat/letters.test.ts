/** @jest-environment node */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import type {
  ChatMessage,
  ClubConversation,
} from '../../../../src/features/club/club-chat/records';
import { ask } from '../../../core/ask';
import { openLearners, type Learners } from '../../../core/learners';
import { minhAn } from '../../../demo/minh-an';
import { thuHa } from '../../../demo/thu-ha';
import { openClub, openLine } from '../club-base/fake-line';
import { memberIds, members } from '../club-base/members';

const NOW = new Date('2026-12-28T12:00:00Z').getTime();
beforeEach(() => jest.useFakeTimers({ now: NOW, doNotFake: ['nextTick', 'queueMicrotask'] }));
afterEach(() => jest.useRealTimers());

async function read<Data>(learners: Learners, path: string, token: string) {
  const { body } = await ask(
    learners,
    `GET /ovsocket/ovstream/api/v1/chat/${path}`,
    `Bearer ${token}`,
  );
  return body.data as Data;
}

interface Conversations {
  conversations: ClubConversation[];
  has_more: boolean;
}

/** Opens a club and lets all three learners visit it, because only visitors can get letters. */
async function openChats() {
  const club = openClub();
  for (const token of ['Lan', 'Minh', 'Hoa']) {
    await ask(club.learners, 'GET /ovsocket/ovstream/api/v1/club/user', token);
  }
  return club;
}

it("delivers a letter to both sides, with a notice only if the receiver isn't looking at the chat", async () => {
  const { learners, club, lan, minh, hoa } = await openChats();
  const conversation = `${lan.id}-${minh.id}`;
  const fromLan = openLine(club, lan);
  const toMinh = openLine(club, minh);
  for (const line of [fromLan, toMinh]) {
    for (const id of [lan.id, minh.id]) {
      line.listen(`message_success/${id}`);
      line.listen(`list_conversation/${id}`);
      line.listen(`list_room/${id}`);
    }
  }
  expect(openLine(club, hoa).listen(`detail_conversation/${conversation}`)).toBe(false);

  const sent = {
    receiver_id: minh.id,
    content: 'Hi',
    id: 'own-id',
    sender_id: hoa.id,
    conversation_id: null,
  };
  fromLan.say('/chat/normal_message', sent);
  const message = {
    id: 'own-id',
    content: 'Hi',
    club_user_id: lan.id,
    nickname: 'Lan',
    conversation_id: conversation,
  };
  expect(fromLan.heard()).toMatchObject([
    [`message_success/${lan.id}`, message],
    [`list_conversation/${lan.id}`, {}],
  ]);
  expect(toMinh.heard()).toMatchObject([
    [`list_conversation/${minh.id}`, {}],
    [`list_room/${minh.id}`, message],
  ]);
  expect(await read(learners, 'unread_messages', 'Minh')).toBe(1);
  expect(await read(learners, 'unread_messages', 'Lan')).toBe(0);

  const history = await read<{ messages: ChatMessage[] }>(
    learners,
    `chat_history?conversation_id=${conversation}`,
    'Minh',
  );
  expect(history.messages).toMatchObject([{ ...message, is_first_message_of_day: true }]);
  toMinh.listen(`detail_conversation/${conversation}`);
  fromLan.say('/chat/normal_message', { ...sent, id: 'next', content: 'How are you?' });
  expect(toMinh.heard().map(([topic]) => topic)).toEqual([
    `detail_conversation/${conversation}`,
    `list_conversation/${minh.id}`,
  ]);
  expect(await read(learners, 'unread_messages', 'Minh')).toBe(0);
});

it('keeps a letter unread when the learner writes to its sender from a room', async () => {
  const { learners, club, lan, minh } = await openChats();
  openLine(club, minh).say('/chat/normal_message', { receiver_id: lan.id, content: 'At nine?' });
  openLine(club, lan).say('/chat/normal_message', { receiver_id: minh.id, content: 'Hi' });
  expect(await read(learners, 'unread_messages', 'Lan')).toBe(1);
});

it('ignores invalid letters', async () => {
  const { learners, club, lan, minh } = await openChats();
  const line = openLine(club, lan);
  for (const body of [
    {},
    { receiver_id: minh.id },
    { receiver_id: minh.id, content: '  ' },
    { receiver_id: minh.id, content: { text: 'Hi' } },
    { receiver_id: lan.id, content: 'Hi' },
    { receiver_id: 12_345, content: 'Hi' },
  ]) {
    line.say('/chat/normal_message', body);
  }
  line.say('/chat/nowhere', { content: 'Hi' });
  expect(await read(learners, 'conversations', 'Lan')).toEqual({
    conversations: [],
    has_more: false,
  });
});

it('lets a member played by the server answer with one line at a time, say goodbye and then stay silent', async () => {
  const { learners, club, lan } = await openChats();
  const [member = 0] = memberIds;
  const line = openLine(club, lan);
  line.listen(`list_room/${lan.id}`);
  const write = (times = 1) => {
    for (let each = 0; each < times; each++) {
      line.say('/chat/normal_message', { receiver_id: member, content: 'Hello' });
    }
    jest.advanceTimersByTime(3_000);
    return line.heard().map(([, body]) => (body as { content: string }).content);
  };
  const [first, second, ...others] = members[0]!.lines;
  expect(write()).toEqual([first]);
  expect(write(3)).toEqual([second]);
  expect(others.flatMap(() => write())).toEqual(others);
  expect(await read(learners, 'unread_messages', 'Lan')).toBe(1);
  expect(write()).toEqual([]);
});

// A member skips the lines that are in the conversation already, so no line may occur twice.
it('has seven different lines for each member', () => {
  expect(members.map(({ lines }) => new Set(lines).size)).toEqual(memberIds.map(() => 7));
});

it('suggests online learners first, then other learners, then members played by the server', async () => {
  const { learners, club, lan, hoa } = await openChats();
  openLine(club, hoa);
  const path = 'user_recommendation?max_quantity_ratio=';
  const suggested = await read<ClubConversation[]>(learners, `${path}1`, 'Lan');
  expect(suggested.map(({ nickname }) => nickname)).toEqual([
    'Hoa',
    'Minh',
    'Thu Trang',
    'Quốc Bảo',
    'Ngọc Hân',
  ]);
  openLine(club, lan).say('/chat/normal_message', { receiver_id: hoa.id, content: 'Hi' });
  const later = await read<ClubConversation[]>(learners, `${path}2`, 'Lan');
  expect(later).toHaveLength(10);
  expect(later[0]).toMatchObject({ nickname: 'Minh' });
  await ask(learners, 'DELETE /usersv/api/v1/user', 'Minh');
  const last = await read<ClubConversation[]>(learners, `${path}1`, 'Lan');
  expect(last[0]).toMatchObject({ nickname: 'Thu Trang' });
});

describe.each([
  ['Minh An', minhAn],
  ['Thu Hà', thuHa],
])('%s', (_, demo) => {
  const folder = mkdtempSync(join(tmpdir(), 'letters-'));
  const file = join(folder, 'learners.json');
  afterAll(() => rmSync(folder, { recursive: true }));

  it('has conversations with seven members, which are kept when the server restarts', async () => {
    const first = openLearners(file, { demos: [demo] });
    first.all[0]!.token = 'demo';
    first.save();
    const learners = openLearners(file, { demos: [demo] });
    const page = await read<Conversations>(learners, 'conversations?max_quantity_ratio=1', 'demo');
    const both = await read<Conversations>(learners, 'conversations?max_quantity_ratio=2', 'demo');
    expect([page.conversations.length, page.has_more]).toEqual([5, true]);
    expect([both.conversations.length, both.has_more]).toEqual([7, false]);
    expect(both.conversations.map(({ read: isRead }) => isRead)).toEqual([
      false,
      ...Array(6).fill(true),
    ]);

    const ids = both.conversations.map(({ club_user_id }) => club_user_id);
    const statuses = await read<Record<string, string>>(
      learners,
      `user_status?club_user_ids=${ids.join()}`,
      'demo',
    );
    const away = Object.values(statuses).map((status) =>
      status === 'online' ? 0 : (NOW - Date.parse(status)) / 1000,
    );
    expect(away.sort((a, b) => a - b)).toEqual([0, 0, 5, 30, 300, 7200, 90_000]);
  });
});

it('returns a long conversation page by page', async () => {
  const learners = openLearners(undefined, { demos: [minhAn] });
  const path = `chat_history?conversation_id=1-${memberIds[1]}&previous_messages_param=`;
  interface Page {
    messages: ChatMessage[];
    previous_messages_param: number | null;
  }
  const newest = await read<Page>(learners, path, 'demo');
  const older = await read<Page>(learners, `${path}${newest.previous_messages_param}`, 'demo');
  expect(older.previous_messages_param).toBeNull();
  const all = [...newest.messages, ...older.messages];
  expect(all.length).toBe(23);
  const times = all.map(({ created_at = '' }) => created_at);
  expect(times).toEqual([...times].sort().reverse());
  expect(all.filter((message) => message.is_first_message_of_day)).toHaveLength(3);
  expect(all.at(-1)!.content).toBe('Hi! I am Bảo. What do you do in your free time?');
});
