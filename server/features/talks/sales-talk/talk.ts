import type { SaleOpening, SaleTurn } from '../../../../src/features/talks/sales-talk/requests';
import type { BotMessage } from '../../../../src/features/talks/voice-chat/records';
import type { Call } from '../../../core/call';
import { Refusal } from '../../../core/refusal';
import { expectToHear } from '../../../speech/expected';
import { transcribe } from '../../../speech/transcribe';
import { openLesson } from '../../study/study-lessons/access';
import { lateVoice } from '../voice-chat/late-voices';

declare module '../../../core/learner' {
  interface Learner {
    /** The learner's latest talk with a bot that sells something. */
    saleTalk?: {
      id: number;
      botId: number;
      /** The index of the message that the learner is answering. */
      place: number;
    };
  }
}

/**
 * How many message ids each talk has. The seller's messages use the lower half, the learner's the upper
 * half.
 */
const MESSAGES = 100;

const gone = () => new Refusal(201, 'Cuộc trò chuyện này đã khép lại. Bạn mở lại bài học nhé.');

function findBot(call: Call, botId: number) {
  const { parts } = openLesson(call, botId);
  const saleTalk = parts[0].steps.find((step) => step.saleTalk)?.saleTalk;
  if (!saleTalk) throw new Refusal(100, 'Không tìm thấy người bán này.');
  return saleTalk;
}

function findTalk(call: Call, id: number) {
  const talk = call.learner.saleTalk;
  if (!talk || talk.id !== id) throw gone();
  return { talk, messages: findBot(call, talk.botId).messages };
}

function messageAt(call: Call, place: number): BotMessage {
  const { talk, messages } = findTalk(call, call.learner.saleTalk?.id ?? 0);
  const message = messages[place];
  if (!message) throw gone();
  const { content, audio, isLate } = message;
  talk.place = place;
  const key = `${call.learner.id}-sale-${talk.id}-${place}`;
  return {
    content,
    audio: isLate ? lateVoice(audio, key) : audio,
    is_finish_message: place === messages.length - 1,
  };
}

export function openSale(call: Call): SaleOpening {
  const botId = Number(call.body.bot_assistant_id);
  const { place } = findBot(call, botId);
  const id = (call.learner.saleTalk?.id ?? 0) + 1;
  call.learner.saleTalk = { id, botId, place: 0 };
  return { conversation_id: id, message: messageAt(call, 0), ...place };
}

/** Recognises what the buyer says. The sale continues after any answer, but not after silence. */
export async function hearBuyer(call: Call): Promise<SaleTurn> {
  const { conversation_id } = JSON.parse(String(call.body.conversation_message ?? '{}'));
  const { talk, messages } = findTalk(call, Number(conversation_id));
  const { answers } = messages[talk.place] ?? {};
  if (!answers) throw gone();
  expectToHear(call.learner, answers, 'tell');
  const { audio_script: content, audio_url: user_audio } = await transcribe(call, 'audio_file');
  if (!content) return { content, user_audio };
  const bot_message_id = talk.id * MESSAGES + talk.place + 1;
  return { content, user_audio, user_message_id: bot_message_id + MESSAGES / 2, bot_message_id };
}

/**
 * Returns the seller's reply to a take, and only then moves the talk on. If the response to the take itself
 * was lost, the learner can answer the same message again.
 */
export function answerBuyer(call: Call): BotMessage {
  const id = Number(call.query.message_id);
  findTalk(call, Math.floor(id / MESSAGES));
  return messageAt(call, id % MESSAGES);
}
