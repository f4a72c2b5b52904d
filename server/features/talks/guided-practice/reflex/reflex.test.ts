/** @jest-environment node */
import type {
  ReflexBotReply,
  ReflexConversation,
} from '../../../../../src/features/talks/guided-practice/reflex/records';
import type { ChatAudioResult } from '../../../../../src/features/talks/voice-chat/records';
import { ask } from '../../../../core/ask';
import { openLearners, type Learners } from '../../../../core/learners';
import { earFor, sendTake } from '../../../../speech/send-take';

const TOKEN = 'lan';
const FAMILY = 'communicate/practice_reflex';
let learners: Learners;
beforeEach(() => {
  learners = openLearners();
  learners.add({ token: TOKEN, profile: { username: 'Lan' } });
});

/**
 * Returns just the data of the body. The type is the caller's claim and isn't checked at run time.
 */
const reply = async <Data>(route: string, body = {}) =>
  (await ask(learners, route.replace(' ', ` /kivo/api/v1/${FAMILY}/`), TOKEN, body)).body
    .data as Data;

/**
 * Without a conversation_id the take counts as one from outside any talk. The ear is made for the
 * sentence, so no recording is needed.
 */
const say = async (sentence: string, conversation_id?: ReflexConversation['conversation_id']) =>
  (
    await sendTake(learners, {
      path: `${FAMILY}/chat_audio`,
      token: TOKEN,
      turn: { conversation_id },
      ear: earFor(sentence),
    })
  ).data as ChatAudioResult;

it('plays a talk to its end, corrects a mistake, and sums up the talk', async () => {
  const opening = await reply<ReflexConversation>('POST conversation', {
    practice_reflex_group_id: 2104,
  });
  const { conversation_id, suggest = '', total_question_quantity } = opening;
  expect(total_question_quantity).toBe(3);

  const mistake = 'No, thank you. I want to return my money.';
  const replies: ReflexBotReply[] = [];
  const heard: ChatAudioResult[] = [];
  // The three lines cover the three outcomes: the suggested answer, the mistake that the content
  // foresees for the second turn, and something that fits no answer. Each reply is fetched before
  // the next take, since the talk moves on turn by turn.
  for (const line of [suggest, mistake, 'something else']) {
    const turn = await say(line, conversation_id);
    heard.push(turn);
    replies.push(await reply(`GET chat?message_id=${turn.group_bot_message_id}`));
  }
  const [first, second] = replies;
  expect(heard.map(({ content }) => content)).toEqual([suggest, mistake, '…']);
  // The number is that of the question to answer next. After the third answer there is no fourth
  // question, so it stays at 3 and the talk is finished.
  expect(replies.map((each) => [each.current_question_quantity, each.is_finish_message])).toEqual([
    [2, false],
    [3, false],
    [3, true],
  ]);
  // A message without a type is a spoken line and shows here as whether it has audio. The picture
  // comes right after the line it belongs to, before the tutor's next one.
  expect(first?.messages?.map(({ type, content }) => type ?? Boolean(content?.audio))).toEqual([
    true,
    'IMAGE',
    true,
  ]);
  // The first line of this reply is marked silent in the content, so it comes without audio.
  expect(second?.messages?.map(({ content }) => Boolean(content?.audio))).toEqual([false, true]);

  const corrections = await Promise.all(
    heard.map(({ user_message_id: message_id }) => reply('POST grammar', { message_id })),
  );
  // The suggestion that came with the first reply is the hint for the second turn, the same
  // sentence that corrects the mistake made there.
  const correction = { fixed_sentence: first?.suggest, explanation: expect.any(String) };
  expect(corrections).toEqual([{}, expect.objectContaining(correction), {}]);
  expect(await reply(`GET summary?conversation_id=${conversation_id}`)).toMatchObject({
    skills_detail: { pronunciation: { score: 80 } },
    fix_sentences: [{ user_sentence: mistake, fixed_sentence: first?.suggest }],
  });
});

it('recognises a take that belongs to no conversation', async () => {
  expect(await say('Thank you.')).toMatchObject({ content: 'Thank you.' });
});

it('redirects to the course’s voice for a word', async () => {
  // Encoding matters for "R&B": a bare & would end the parameter, and the server would be asked
  // for "R".
  const synth = (word: string) =>
    ask(learners, `GET /synth?locale=en-US&gender=female&text=${encodeURIComponent(word)}`);
  const { httpStatus, location } = await synth('Hello');
  expect([httpStatus, location]).toEqual([302, 'http://server/media/voices/hello.mp3']);
  expect((await synth('R&B')).httpStatus).toBe(404);
});
