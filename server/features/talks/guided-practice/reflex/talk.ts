/*
 * Runs quick talks on top of the AI tutor's talks, which keep the conversation and its turns.
 * Opening a talk gives its first lines, then each take is heard and answered in turn, and the
 * replies are reshaped for this exercise with avatars, pictures, a hint and the progress.
 */
import type {
  ReflexBotReply,
  ReflexConversation,
  ReflexMessage,
} from '../../../../../src/features/talks/guided-practice/reflex/records';
import type {
  BotMessage,
  ChatAudioResult,
} from '../../../../../src/features/talks/voice-chat/records';
import type { Call } from '../../../../core/call';
import { mediaFor } from '../../../../course/media-for';
import { hearAnswer } from '../../../../speech/routes';
import type { Situation } from '../../ai-tutor/situations';
import { answerTurn, findMessage, findTalk, hearTurn, openTalk } from '../../ai-tutor/talks';
import { picturesAfter } from './content';

/**
 * Pictures are looked up by the exact English line, so rewording a line in the content means
 * changing its key in picturesAfter too. They follow as a message of their own.
 */
function drawMessages(call: Call, { character }: Situation, said: BotMessage[]): ReflexMessage[] {
  const media = mediaFor(call);
  const avatar = media.picture(`lesson-${character.face}`);
  return said.flatMap(({ content: text = '', audio }): ReflexMessage[] => {
    const images = picturesAfter[text]?.map(media.scene);
    const message = { avatar, content: { text, audio } };
    return images ? [message, { type: 'IMAGE', avatar, content: { images } }] : [message];
  });
}

export function openReflexTalk(call: Call): ReflexConversation {
  const { conversation_id, messages = [] } = openTalk(
    call,
    Number(call.body.practice_reflex_group_id),
  );
  const { dialogue, situation } = findTalk(call.learner, conversation_id);
  return {
    conversation_id,
    messages: drawMessages(call, situation, messages),
    suggest: dialogue.turns[0].hint[0],
    total_question_quantity: dialogue.turns.length,
  };
}

/**
 * Numbers the takes from outside a talk, counted across all learners since the server started.
 */
let lastMessage = 0;

/** Recognises a take. It can also come from a record button outside of any conversation. */
export async function hearReflex(call: Call): Promise<ChatAudioResult> {
  const { conversation_id } = JSON.parse(String(call.body.conversation_message ?? '{}'));
  if (conversation_id) return hearTurn(call);
  // The ear is awaited before the numbers are taken, so no other call can come between the two and
  // they stay neighbours.
  return {
    content: await hearAnswer(call),
    user_message_id: (lastMessage += 1),
    group_bot_message_id: (lastMessage += 1),
  };
}

export function answerReflex(call: Call): ReflexBotReply {
  const { messages = [] } = answerTurn(call);
  const { dialogue, situation, turns } = findMessage(call);
  // The count of turns played is also the index of the next one. After the last of three it is 3,
  // so next is undefined, the hint is empty and the talk ends.
  const next = dialogue.turns[turns];
  return {
    messages: drawMessages(call, situation, messages),
    suggest: next?.hint[0] ?? '',
    is_finish_message: !next,
    current_question_quantity: Math.min(turns + 1, dialogue.turns.length),
  };
}
