/** @jest-environment node */
import type { SentencePattern } from '../../../../src/features/talks/ai-tutor/patterns/requests';
import type { TopicLesson } from '../../../../src/features/course/learn-feed/topics';
import type { LearnResult } from '../../../../src/features/league/weekly-league/records';
import type { AITopicListReply } from '../../../../src/features/talks/ai-tutor/home/requests';
import type { ConversationSummary } from '../../../../src/features/talks/ai-tutor/result/requests';
import type { SuggestionReply } from '../../../../src/features/talks/ai-tutor/own-situation/requests';
import type { SituationSearchPage } from '../../../../src/features/talks/ai-tutor/search/requests';
import type {
  OwnSituationOpening,
  SituationOutline,
} from '../../../../src/features/talks/ai-tutor/situations';
import type {
  BotAnswer,
  ChatAudioResult,
  ChatHint,
  ConversationOpening,
} from '../../../../src/features/talks/voice-chat/records';
import type { GrammarCorrection } from '../../../../src/features/talks/voice-chat/requests';
import { ask } from '../../../core/ask';
import { openLearners, type Learners } from '../../../core/learners';
import { earFor, sendTake } from '../../../speech/send-take';
import { isStillMade } from '../voice-chat/late-voices';
import { TALK_ACTIVITY } from './outline';

const TOKEN = 'lan';
let learners: Learners;
beforeEach(() => {
  learners = openLearners();
  learners.add({ token: TOKEN, profile: { username: 'Lan' } });
});

const reply = async (route: string, body = {}) =>
  (await ask(learners, route.replace(' ', ' /kivo/api/v1/'), TOKEN, body)).body;

const get = async <Data>(path: string) => (await reply(`GET ${path}`)).data as Data;

const record = (
  { conversation_id }: ConversationOpening,
  heard?: string,
  family = 'ai_conversation',
) =>
  sendTake(learners, {
    path: `${family}/chat_audio`,
    token: TOKEN,
    turn: { conversation_id },
    ear: earFor(heard),
  });

const say = async (...turn: Parameters<typeof record>) =>
  (await record(...turn)).data as Required<ChatAudioResult>;

const open = async (id: number) =>
  (await reply('POST ai_conversation', { ai_lumora_topic_id: id })).data as ConversationOpening;

const answer = (turn: ChatAudioResult) =>
  get<Required<BotAnswer>>(`ai_conversation/chat?message_id=${turn.group_bot_message_id}`);

const hint = async ({ bot_suggest_message_id: id }: ConversationOpening | ChatAudioResult) =>
  (await get<ChatHint>(`ai_conversation/chat/suggest?message_id=${id}`)).content;

const correct = async ({ user_message_id: message_id }: ChatAudioResult) =>
  (await reply('POST ai_conversation/grammar', { message_id })).data as GrammarCorrection;

const points = async ({ conversation_id }: ConversationOpening) => {
  const query = `activity=${TALK_ACTIVITY}&activity_turn_play=${conversation_id}`;
  const { body } = await ask(learners, `GET /kivo/api/v1/leaderboard/learn_result?${query}`, TOKEN);
  return (body.data as LearnResult).activity_score;
};

const summary = (talk: ConversationOpening) =>
  reply(`GET ai_conversation/summary?conversation_id=${talk.conversation_id}`);

describe('a talk', () => {
  it('follows its dialogue to the end, and then counts as learned on the tutor’s tab and on the road', async () => {
    const talk = await open(105);
    expect(talk.messages?.at(-1)).toMatchObject({
      is_saved: false,
      separated_sentences: expect.arrayContaining(["I'm Emma."]),
    });
    const hints = [await hint(talk)];
    expect(await record(talk)).toMatchObject({
      message: expect.stringContaining('chưa nghe thấy gì'),
      data: { content: '' },
    });

    const said = [hints[0], 'something else', 'I very like listen to music.'];
    const turns = [];
    const endings = [];
    for (const line of said) {
      const turn = await say(talk, line);
      turns.push(turn);
      endings.push((await answer(turn)).messages.map((message) => message.is_finish_message));
      hints.push(await hint(turn));
    }
    expect(turns.map(({ content }) => content)).toEqual([hints[0], '…', said[2]]);
    expect(hints.at(-1)).toBe('');
    expect(endings.flat().filter(Boolean)).toHaveLength(1);
    expect(endings.at(-1)?.at(-1)).toBe(true);

    expect(await correct(turns[0]!)).toEqual({});
    const correction = await correct(turns[2]!);
    expect(correction).toMatchObject({
      fixed_sentence: hints[2],
      user_audio: turns[2]?.user_audio,
    });
    expect(correction.fixed_sentence_audio).toMatch(/\.mp3$/);

    const { data } = await summary(talk);
    expect(data as ConversationSummary).toMatchObject({
      // The text for a low average score, because one of the three turns wasn't understood.
      heading: expect.stringContaining('Dám nói'),
      skills_detail: { pronunciation: { score: 80 } },
      fix_sentences: [{ user_sentence: said[2], fixed_sentence: hints[2], is_saved: false }],
    });
    const { topics } = await get<AITopicListReply>('ai_conversation/topics?page=1');
    expect(topics.filter(({ tag }) => tag === 'LEARNED').map(({ id }) => id)).toEqual([105]);
    const { lessons } = await get<{ lessons: TopicLesson[] }>('communicate/lessons?topic_id=1');
    // The talk's lesson is done. But the learner's current lesson is still the first one, because they
    // didn't open the talk on the road.
    expect(lessons.map(({ status }) => status).join(' ')).toBe('CURRENT OPEN OPEN LOCK DONE');
  });

  it('lets the learner repeat a turn whose answer was lost, and refuses turns after the end', async () => {
    const talk = await open(305);
    const first = await say(talk, '');
    expect((await say(talk, '')).content).toBe(first.content);
    for (const _ of [1, 2, 3]) await answer(await say(talk, ''));
    expect(await say(talk, '')).toBeUndefined();
  });

  it('gives no points to a learner who has said nothing', async () => {
    const talk = await open(105);
    expect(await points(talk)).toBe(0);
    await say(talk, '');
    expect(await points(talk)).toBe(20);
    expect(await get<AITopicListReply>('ai_conversation/topics')).not.toMatchObject({
      topics: expect.arrayContaining([expect.objectContaining({ tag: 'LEARNED' })]),
    });
  });

  it('counts as learned, without scores, if the learner stops it before saying anything', async () => {
    const { data } = await summary(await open(105));
    expect(data).toMatchObject({ heading: expect.stringContaining('hoàn thành') });
    expect(data).not.toHaveProperty('skills_detail');
    const { lessons } = await get<{ lessons: TopicLesson[] }>('communicate/lessons?topic_id=1');
    expect(lessons.at(-1)?.status).toBe('DONE');
  });

  it('continues after a turn that wasn’t understood, and doesn’t judge it', async () => {
    const talk = await open(105);
    const { content } = await say(talk, 'Close the door.');
    expect(content).toBe('…');
    const { skills_detail, improve_words } = (await summary(talk)).data as ConversationSummary;
    expect([skills_detail, improve_words]).toEqual([undefined, []]);
  });

  it.each([
    [1, 'I live in Hue.', 'Oh, I love Vietnamese food!'],
    [1, '…', 'What do you like to do in your free time?'],
    [2, 'I really like listening to music.', 'Me too!'],
    [2, 'I like reading books.', 'It was great talking to you.'],
    [2, '…', 'It was great talking to you.'],
  ])('replies in turn %i to "%s" with "%s"', async (place, said, begins) => {
    const talk = await open(105);
    for (let turn = 0; turn < place; turn++) await answer(await say(talk, ''));
    const turn = await say(talk, said);
    expect(turn.content).toBe(said);
    const { messages } = await answer(turn);
    expect(messages[0]?.content).toContain(begins);
  });

  it.each([
    ['Thảo', "Hi Emma! I'm Thảo. Nice to meet you."],
    // "Bạn" means "you". Learners who haven't given a name are called that.
    ['Bạn', "Hi Emma! I'm ___. Nice to meet you."],
  ])(
    'gives a learner called %s a hint to introduce themselves, with a recording that leaves out the name',
    async (username, line) => {
      learners.byToken(TOKEN)!.profile.username = username;
      const talk = await open(105);
      expect(await hint(talk)).toBe(line);
      const { data } = await reply('POST personal/sentence_audio_en', { sentence: line });
      expect(data).toContain('/hi-emma-im-nice-to-meet-you.mp3');
      expect((await say(talk, line)).content).toBe(line);
      const { sentence_samples } = await get<SentencePattern>(
        'ai_conversation/sentence_sample?topic_id=105',
      );
      expect(sentence_samples?.[0]?.samples?.[0]).toMatchObject({
        sentence_en: line,
        is_done: true,
      });
    },
  );

  it('may have a message without a voice, or one whose voice isn’t ready at the first request', async () => {
    const lines = [];
    for (const id of [1306, 1605]) {
      const talk = await open(id);
      let last: ConversationOpening | ChatAudioResult = talk;
      for (const _ of [1, 2, 3]) {
        const turn = await say(talk, await hint(last));
        lines.push(...(await answer(turn)).messages);
        last = turn;
      }
    }
    expect(lines.filter(({ audio }) => !audio)).toHaveLength(1);
    const late = lines.flatMap(({ audio }) => (audio?.includes('?') ? audio : []));
    expect(late).toHaveLength(1);
    expect([1, 2, 3].map((time) => isStillMade(`${late[0]}&v=${time}`))).toEqual([
      true,
      false,
      false,
    ]);
  });

  it('can be followed by a second talk that continues it', async () => {
    const { extend_paragraph_topic_id } = await get<SituationOutline>('ai_conversation/topics/705');
    const body = { quibo_conversation_id: 1, extend_paragraph_topic_id };
    const opened = await reply('POST ai_conversation/extend_paragraph_conversation', body);
    const next = opened.data as ConversationOpening;
    expect(next.messages).not.toEqual((await open(705)).messages);
    const line = await hint(next);
    expect((await say(next, line)).content).toBe(line);
  });
});

it('lists all situations on three pages, where a group can continue on the next page', async () => {
  const pages = await Promise.all(
    [1, 2, 3].map((page) => get<AITopicListReply>(`ai_conversation/topics?page=${page}`)),
  );
  const ids = pages.flatMap(({ topics }) => topics.map(({ id }) => id));
  expect(new Set(ids).size).toBe(28);
  expect(pages.map(({ total_page }) => total_page)).toEqual([3, 3, 3]);
  expect(pages[0]?.topics.at(-1)?.group_id).toBe(pages[1]?.topics[0]?.group_id);
  for (const { groups = [], topics } of pages) {
    expect(new Set(topics.map(({ group_id }) => group_id))).toEqual(
      new Set(groups.map(({ id }) => id)),
    );
  }
});

it.each([
  ['keyword=emma', [105, 1605]],
  ['keyword=ca%20phe', [305]],
  ['keyword=c%C3%A0%20%20ph%C3%AA', [305]],
  // The learner typed "emma%". The app escapes the "%" itself, and then the address escapes it again.
  ['keyword=emma%2525', [105, 1605]],
  ['keyword=emma&group_id=2', [1605]],
  ['keyword=zzz', []],
])('finds situations by %s', async (query, ids) => {
  const { topics = [] } = await get<SituationSearchPage>(`ai_conversation/topics/search?${query}`);
  expect(topics.map(({ id }) => id)).toEqual(ids);
});

it('opens up to five situations a day that the learner has made up, and any number of suggested ones', async () => {
  const make = (body: object) => reply('POST gpt_personalization/conversation', body);
  const own = { topic_id: null, is_default_topic: false, ai_character_gender: 'FEMALE' };
  const { topics } = await get<{ topics: { topic_id: number }[] }>(
    'gpt_personalization/suggest_topics',
  );
  const suggested = { topic_id: topics[0]?.topic_id, is_default_topic: true };
  const statuses = [];
  for (const body of [own, own, own, suggested, own, own, own, suggested]) {
    statuses.push((await make(body)).status);
  }
  expect(statuses).toEqual([200, 200, 200, 200, 200, 200, 408, 200]);
  expect(Object.keys((await make(own)).data as object)).toEqual(['title', 'content', 'button']);
});

it.each([
  ['Tôi bị đau đầu và đi khám', 2405],
  ['Khách hàng gọi một ly cà phê', 305],
  ['Tôi muốn hỏi cách nấu một nồi phở thật ngon', 1306],
  ['I want to see a doctor', 2405],
  ['Tôi muốn nói chuyện với bạn', 10201],
  ['Goi mot ly ca phe', 305],
  // These share words with the talks of the doctor, the driver and the airline, but are about something
  // else.
  ['Xin chữ ký ca sĩ sau buổi diễn', 10201],
  ['Xe bị hỏng giữa đường', 10201],
  ['Làm thủ tục nhận phòng khách sạn', 3705],
  ['Làm thủ tục mở thẻ ở ngân hàng', 10201],
])('uses the closest written talk for the situation “%s”', async (situation, id) => {
  const body = { is_default_topic: false, situation };
  const { data } = await reply('POST gpt_personalization/conversation', body);
  const own = data as ConversationOpening & OwnSituationOpening;
  const contents = ({ messages = [] }: ConversationOpening) =>
    messages.map(({ content }) => content);
  // The app shows only one line of the opening, so it has to be the one that asks something.
  expect(contents(own)).toEqual(contents(await open(id)).slice(-1));
  // Empty, because the app shows the learner's own words instead.
  expect(own.situation).toBe('');

  await say(own, '', 'gpt_personalization/conversation');
  expect((await summary(own)).data).toMatchObject({ title: 'Tình huống của riêng bạn' });
  expect(learners.byToken(TOKEN)?.progress?.talks ?? []).toEqual([]);
});

it.each([
  ['MALE', 'Khách hàng mua áo', 'guide'],
  ['FEMALE', 'Khách hàng mua áo', 'seller'],
  ['MALE', 'Tôi bị đau đầu', 'doctor'],
  // No written talk about this has a woman, so it is small talk.
  ['FEMALE', 'Tôi bị đau đầu', 'girl'],
])('finds a partner of the gender %s for “%s”', async (ai_character_gender, situation, face) => {
  const body = { is_default_topic: false, ai_character_gender, situation };
  const { data } = await reply('POST gpt_personalization/conversation', body);
  expect((data as OwnSituationOpening).avatar).toContain(`lesson-${face}.`);
});

const playOwn = async (user_character: string, ai_character: string, situation: string) => {
  const body = { is_default_topic: false, user_character, ai_character, situation };
  const { data } = await reply('POST gpt_personalization/conversation', body);
  return (data as ConversationOpening).messages?.[0]?.content;
};

it.each([
  ['Khách hàng', 'Nhân viên quán', 'Gọi một ly cà phê', 'What can I get for you?'],
  ['Nhân viên quán', 'Khách hàng', 'Gọi một ly cà phê', 'How are you today?'],
  ['Nhân viên văn phòng', 'Bác sĩ', 'Tôi bị đau đầu', 'What seems to be the problem?'],
  ['Bác sĩ', 'Bệnh nhân', 'Bệnh nhân bị đau đầu', 'How are you today?'],
  ['Đầu bếp', 'Du khách', 'Tôi dạy nấu phở', 'What do we need?'],
  ['Du khách', 'Đầu bếp', 'Tôi hỏi cách nấu phở', 'How are you today?'],
  ['Người mới chuyển đến', 'Hàng xóm', 'Chào hàng xóm mới', 'I live next door.'],
  ['Hàng xóm', 'Người mới chuyển đến', 'Chào hàng xóm mới', 'How are you today?'],
  ['Nhân viên', 'Sếp', 'Xin tăng lương', 'You wanted to talk to me?'],
  ['Sếp', 'Nhân viên', 'Nhân viên xin tăng lương', 'How are you today?'],
])('gives the part of "%s" to the learner, and that of "%s" to the tutor', async (...own) => {
  const [mine, theirs, situation, opening] = own;
  expect(await playOwn(mine, theirs, situation)).toContain(opening);
});

it('has a fitting talk for the example that the form shows', async () => {
  const { input } = await get<SuggestionReply>('gpt_personalization/suggest_topics');
  const [mine = '', theirs = '', , situation = ''] =
    input?.element?.map(({ place_holder }) => place_holder) ?? [];
  expect(situation).toContain('nhờ tôi chỉ đường ra ga');
  expect(await playOwn(mine, theirs, situation)).toContain('How do I get to the train station?');
});

it('asks a learner who has signed up for the announced talks to wait for them', async () => {
  const { topics } = await get<SituationSearchPage>('ai_conversation/topics/search?keyword=olivia');
  const lock = async () =>
    (await get<SituationOutline>(`ai_conversation/topics/${topics?.[0]?.id}`)).popup;
  expect(await lock()).toBe('JOIN');
  await reply('GET ai_conversation/join_program');
  expect(await lock()).toBe('JOIN_SUCCESS');
});
