/** @jest-environment node */
import type {
  ExaminerMessage,
  TestChatHistory,
  TestOpening,
  TestOutline,
  TestTurn,
} from '../../../../src/features/tests/spoken-test/requests';
import type {
  ExamHistoryItem,
  ExamSummary,
} from '../../../../src/features/tests/spoken-test/result/requests';
import { ask } from '../../../core/ask';
import { openLearners, type Learners } from '../../../core/learners';
import { earFor, sendTake } from '../../../speech/send-take';
import { ENTRANCE_TEST, spokenTests } from './tests';

const TOKEN = 'lan';
const [, A1] = spokenTests;
const right = A1!.parts.flat().map(({ answers }) => answers[0]);
const MUMBLE = 'mumble';

let learners: Learners;
beforeEach(() => {
  learners = openLearners();
  learners.add({ token: TOKEN, profile: { username: 'Lan' } });
});

const reply = async (route: string, body = {}) =>
  (await ask(learners, route.replace(' ', ' /kivo/api/v1/level_test/'), TOKEN, body)).body;
const get = async <Data>(path: string) => (await reply(`GET ${path}`)).data as Data;

const open = async (level_test_id = A1!.id) =>
  (await reply('POST conversation', { level_test_id })).data as Required<TestOpening>;

const say = async (question_message_id: unknown, heard?: string, reflection_time = 0) =>
  (await sendTake(learners, {
    path: 'level_test/chat_audio',
    token: TOKEN,
    turn: { question_message_id, reflection_time },
    ear: earFor(heard),
  })) as { status: number; data: TestTurn };

const replyTo = ({ bot_message_id }: TestTurn) =>
  get<ExaminerMessage>(`chat?message_id=${bot_message_id}`);

/** Answers one question after another, and returns the examiner's replies. */
async function talk({ message }: Required<TestOpening>, answers: string[]) {
  const replies = [];
  let question = message.question_message_id;
  for (const [place, answer] of answers.entries()) {
    const { data } = await say(question, answer, place);
    if (!data.content) continue;
    replies.push(await replyTo(data));
    question = data.bot_message_id;
  }
  return replies;
}

const verdicts = (replies: ExaminerMessage[]) =>
  replies.map(({ is_finish_message, part_test_summary_data: part }) =>
    [
      part && (part.is_pass_level_part_test ? 'passed' : 'failed'),
      part?.current_part_test_order,
      is_finish_message && 'end',
    ]
      .filter(Boolean)
      .join(' '),
  );

const mumbled = [MUMBLE, MUMBLE, MUMBLE];

it.each([
  [
    'passes a learner whose answers are all understood',
    right,
    ['', '', 'passed 1', '', '', 'passed 2 end'],
  ],
  [
    'needs to understand only two of the three answers in each part',
    [...mumbled, ...right.slice(1, 5), ...mumbled],
    ['', '', 'passed 1', '', '', 'passed 2 end'],
  ],
  [
    'ends the test after a part in which it understands only one answer',
    [right[0]!, ...mumbled, ...mumbled],
    ['', '', 'failed 1 end'],
  ],
  [
    'fails a learner who has passed only the first part',
    [...right.slice(0, 4), ...mumbled, ...mumbled],
    ['', '', 'passed 1', '', '', 'failed 2 end'],
  ],
])('%s', async (_, answers, expected) => {
  expect(verdicts(await talk(await open(), answers))).toEqual(expected);
});

it('opens the next part with its first question', async () => {
  const replies = await talk(await open(), right.slice(0, 3));
  expect(replies.at(-1)?.content).toBe(A1!.parts[1]![0]!.ask);
});

it('asks again each time the learner says nothing', async () => {
  const { message } = await open();
  for (let time = 0; time < 4; time += 1) {
    const { data } = await say(message.question_message_id);
    expect(data).toEqual({ content: '', message: expect.stringContaining('chưa nghe thấy') });
  }
});

it('continues where the learner left off, even if a reply was lost', async () => {
  const opening = await open();
  await talk(opening, right.slice(0, 2));
  // The examiner hasn't replied to the third answer, so it doesn't count yet.
  const third = (await open()).message;
  await say(third.question_message_id, right[2]!);

  const resumed = await open();
  expect(resumed).toMatchObject({
    conversation_id: opening.conversation_id,
    is_old_conversation: true,
    message: { content: A1!.parts[0]![2]!.ask },
  });
  const { messages = [] } = await get<TestChatHistory>(
    `conversation/${resumed.conversation_id}/chat_history`,
  );
  expect(messages.map(({ role, content }) => (role === 'USER' ? content : role))).toEqual([
    'ASSISTANT',
    right[0],
    'ASSISTANT',
    right[1],
    'ASSISTANT',
  ]);
  expect(messages.at(-1)?.content).toBe(resumed.message.content);

  // Once the examiner has replied to an answer, a second answer to the same question changes nothing.
  const { data } = await say(resumed.message.question_message_id, right[2]!);
  const message = await replyTo(data);
  const again = await say(resumed.message.question_message_id, MUMBLE);
  expect(again.data).toEqual(data);
  expect(await replyTo(again.data)).toEqual(message);
});

it('saves a result only once, with corrections of the learner’s mistakes', async () => {
  const opening = await open();
  const answers = [...right.slice(0, 5), 'How much is it?'];
  const replies = await talk(opening, answers);
  const last = Number(opening.message.question_message_id) + 2 * answers.length;
  expect(await get(`chat?message_id=${last}`)).toEqual(replies.at(-1));

  const summary = await get<ExamSummary>(`summary?conversation_id=${opening.conversation_id}`);
  expect(summary).toMatchObject({
    test_id: A1!.id,
    summary_data: {
      skills: {
        average: { is_show: false },
        pronunciation: { is_show: true, score: 80 },
        reflection: { score: 2.5 },
      },
      fixed_sentences: [{ user_sentence: 'How much is it?', fixed_sentence: 'How much are they?' }],
    },
  });
  const { tests } = await get<{ tests: ExamHistoryItem[] }>('test_history');
  expect(tests).toHaveLength(1);
  expect(await get(`test_history_result?summary_id=${tests[0]!.summary_id}`)).toEqual(summary);
  expect((await say(last, right[0]!)).status).toBe(201);
});

it('finds a newcomer’s level by how many questions they could answer', async () => {
  const opening = await open(ENTRANCE_TEST);
  const answers = spokenTests[0]!.parts.flat().map((question) => question.answers[0]);
  await talk(opening, [...answers.slice(0, 3), ...mumbled]);
  const summary = await get<ExamSummary>(`summary?conversation_id=${opening.conversation_id}`);
  expect(summary.level_test_type).toBe('INPUT_TEST');
  expect(summary.summary_data?.skills?.average).toEqual({ is_show: true, level: 'B1' });
});

it('closes a test until the next day after two failures', async () => {
  const popup = async () => (await get<TestOutline>(`outline?test_id=${A1!.id}`)).popup;
  for (const _ of [1, 2]) {
    expect(await popup()).toBeUndefined();
    await talk(await open(), [...mumbled, ...mumbled, ...mumbled]);
  }
  expect(await popup()).toBeDefined();
  expect((await reply('POST conversation', { level_test_id: A1!.id })).status).toBe(201);
  expect((await reply('POST conversation', { level_test_id: ENTRANCE_TEST })).status).toBe(200);
});
