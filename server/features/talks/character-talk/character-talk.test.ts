/** @jest-environment node */
import type {
  BotAnswer,
  ChatAudioResult,
  ConversationOpening,
} from '../../../../src/features/talks/voice-chat/records';
import { ask } from '../../../core/ask';
import { openLearners } from '../../../core/learners';
import { earFor, sendTake } from '../../../speech/send-take';
import { taxiTalk } from '../ai-tutor/situations';

const TOKEN = 'lan';
const learners = openLearners();
learners.add({ token: TOKEN, profile: { username: 'Lan' } });

/**
 * Only the first space is replaced, so 'GET /chat' becomes 'GET
 * /kivo/api/v1/ai_conversation/chat', and 'POST ' becomes the bare base path.
 */
const reply = async <Data>(route: string, body = {}) =>
  (await ask(learners, route.replace(' ', ' /kivo/api/v1/ai_conversation'), TOKEN, body)).body
    .data as Data;

const hints = taxiTalk.dialogue!.turns.map(({ hint }) => hint[0]);

// The verdict is the expected `choice_result`: 0 if each turn's take was sure, 1 as soon as one
// wasn't. The second row spoils only the middle of three lines, so a single miss must be enough.
it.each([
  ['every turn was understood', hints, 0],
  ['one turn was not understood', [hints[0], 'Something else.', hints[2]], 1],
])('chooses how the dialogue around the talk continues when %s', async (_, said, verdict) => {
  const { conversation_id, messages = [] } = await reply<ConversationOpening>('POST ', {
    ai_lumora_topic_id: taxiTalk.id,
  });
  const all = [...messages];
  for (const heard of said) {
    const turn = { conversation_id };
    const path = 'ai_conversation/chat_audio';
    const { data } = await sendTake(learners, { path, token: TOKEN, turn, ear: earFor(heard) });
    const id = (data as ChatAudioResult).group_bot_message_id;
    // The bot's answer is requested by the id that the take returned, before the next line is
    // sent, so the messages are collected in speaking order.
    all.push(...((await reply<BotAnswer>(`GET /chat?message_id=${id}`)).messages ?? []));
  }
  expect(all[0]).toMatchObject({
    action: ['wave'],
    words: [{ cmus: expect.arrayContaining([{ start: expect.any(Number), animation: '3' }]) }],
  });
  // Exactly one message of the whole talk, opening included, may be marked as the finish.
  expect(all.map(({ is_finish_message }) => is_finish_message).filter(Boolean)).toEqual([true]);
  expect(await reply(`GET /role_play_summary?conversation_id=${conversation_id}`)).toEqual({
    choice_result: verdict,
  });
});
