import type {
  RolePlayAnswer,
  RolePlayMessage,
} from '../../../../src/features/talks/chunking-steps/spoken/role-play/requests';
import type { ChatAudioResult } from '../../../../src/features/talks/voice-chat/records';
import type { Call } from '../../../core/call';
import { Refusal } from '../../../core/refusal';
import { shareOf } from '../../../speech/spelling';
import { receiveTake } from '../../../speech/takes';
import { noSuchLesson, openLesson } from '../../study/study-lessons/access';
import { lessonIdOf } from '../../study/study-lessons/course/lesson';
import type { Line } from '../../study/study-lessons/course/types';
import type { RolePlay, RolePlayTurn } from './types';

interface Conversation {
  id: number;
  stepId: number;
  /** The index of the learner's current turn. */
  place: number;
  /** Whether the learner has already got this turn wrong once. */
  isRetry: boolean;
}

declare module '../../../core/learner' {
  interface Learner {
    /** The learner's latest role-play. */
    rolePlay?: Conversation;
  }
}

/** The share of a line's words that must be heard, as in the reflex drills of study lessons. */
const ENOUGH = 0.6;

const gone = () => new Refusal(201, 'Cuộc trò chuyện này đã khép lại. Bạn mở lại bài học nhé.');

function dialogueOf(call: Call, stepId: number): RolePlay {
  const { parts } = openLesson(call, lessonIdOf(stepId));
  const steps = parts.flatMap((part) => part.steps);
  const step = steps.find(({ lesson_detail_id }) => lesson_detail_id === stepId);
  if (!step?.rolePlay) throw noSuchLesson();
  return step.rolePlay;
}

const spoken = ({ en, vi, audio }: Line): RolePlayMessage => ({
  type: 'CHAT',
  text_en: en,
  text_vi: vi,
  text_audio: audio,
});

const task = (turn?: RolePlayTurn): RolePlayMessage[] =>
  turn ? [{ type: 'TASK', text: `Bạn hãy nói: “${turn.say}”` }] : [];

export function openRolePlay(call: Call) {
  const { learner, body } = call;
  const stepId = Number(body.lesson_detail_id);
  const { opening, turns } = dialogueOf(call, stepId);
  const id = (learner.rolePlay?.id ?? 0) + 1;
  learner.rolePlay = { id, stepId, place: 0, isRetry: false };
  return { conversation_id: id, messages: [...opening.map(spoken), ...task(turns[0])] };
}

function findConversation({ learner: { rolePlay } }: Call, id: unknown) {
  if (rolePlay?.id !== Number(id)) throw gone();
  return rolePlay;
}

/**
 * A message's id contains all that the reply depends on: the conversation's id, the index of the turn (below
 * `PLACES`) and how the turn went. So if the reply is lost, the app can request the same one again. If the
 * id itself is lost, the learner repeats the line.
 */
const PLACES = 100;
const messageId = ({ id, place, isRetry }: Conversation, isRight: boolean) =>
  (id * PLACES + place) * 4 + Number(isRetry) * 2 + Number(isRight);

function readMessageId(id: number) {
  const turn = Math.floor(id / 4);
  return {
    conversationId: Math.floor(turn / PLACES),
    place: turn % PLACES,
    isRetry: Math.floor(id / 2) % 2 === 1,
    isRight: id % 2 === 1,
  };
}

/**
 * Recognises the line that the learner has said. The ear also listens for the lines of the other turns, so
 * that it doesn't mistake one of them for the right one.
 */
export async function hearLine(call: Call): Promise<ChatAudioResult> {
  const { samples, audio_url } = await receiveTake(call, 'audio_file');
  const { conversation_id } = JSON.parse(String(call.body.conversation_message ?? '{}'));
  const conversation = findConversation(call, conversation_id);
  const { turns } = dialogueOf(call, conversation.stepId);
  const due = turns[conversation.place]?.say;
  if (!due) throw gone();

  const lines = turns.map(({ say }) => say);
  const content = (await call.ear.recognise(samples, lines, due))?.text ?? '';
  const id = messageId(conversation, shareOf(due, content) >= ENOUGH);
  return { content, user_audio: audio_url, user_message_id: id, group_bot_message_id: id };
}

export function answerLine(call: Call): RolePlayAnswer {
  const { conversationId, place, isRetry, isRight } = readMessageId(Number(call.query.message_id));
  const conversation = findConversation(call, conversationId);
  const { turns, again, moveOn } = dialogueOf(call, conversation.stepId);
  const turn = turns[place];
  if (!turn) throw gone();

  const goesOn = isRight || isRetry;
  if (conversation.place === place) {
    conversation.place += Number(goesOn);
    conversation.isRetry = !goesOn;
  }
  if (!goesOn) {
    return { is_correct: false, messages: [spoken(again), ...task(turn)] };
  }
  const reply = isRight ? turn.reply : [moveOn, ...turn.reply];
  return {
    is_correct: isRight,
    is_finish_message: place + 1 === turns.length,
    messages: [...reply.map(spoken), ...task(turns[place + 1])],
  };
}
