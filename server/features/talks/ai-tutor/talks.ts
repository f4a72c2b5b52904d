import type {
  BotAnswer,
  BotMessage,
  ChatAudioResult,
  ChatHint,
  ConversationOpening,
} from '../../../../src/features/talks/voice-chat/records';
import type { GrammarCorrection } from '../../../../src/features/talks/voice-chat/requests';
import type { Call } from '../../../core/call';
import type { Learner } from '../../../core/learner';
import { finishNext, finishTalk } from '../../../core/progress';
import { Refusal } from '../../../core/refusal';
import { mediaFor, voiceOf } from '../../../course/media-for';
import { findLesson } from '../../../course/topics';
import { receiveTake } from '../../../speech/takes';
import { savingOf } from '../../gym/lesson-sets/sets';
import { toTake, type Take } from '../free-talk/talk-results';
import { lateVoice } from '../voice-chat/late-voices';
import type { TutorLine } from './content/types';
import { findDialogue, type Situation } from './situations';

interface TutorTake extends Take {
  said: string;
  audio: string;
  /** Whether it was one of the turn's lines. Else it is taken for the hint. */
  isSure: boolean;
}

export interface TutorTalk {
  id: number;
  dialogueId: number;
  /** Of the turn that the learner has come to, from 0. */
  place: number;
  /** By the places of their turns. */
  takes: Record<number, TutorTake>;
}

declare module '../../../core/learner' {
  interface Learner {
    /** The latest ones, the newest last. */
    tutorTalks?: TutorTalk[];
    /** Which of the tutor's hints and samples they have said in a talk. */
    saidLines?: string[];
  }
}

/** An extension follows its talk, and both may still be looked back at. */
const KEPT = 5;

/** The ids of a talk's messages tell the talk, how many turns it has had, and what they are. */
const TURNS = 100;
const idsAfter = (talk: TutorTalk, turns: number) => {
  const id = (talk.id * TURNS + turns) * 10;
  return { user_message_id: id + 1, group_bot_message_id: id + 2, bot_suggest_message_id: id + 3 };
};

const gone = () => new Refusal(201, 'Cuộc trò chuyện này đã khép lại. Bạn mở lại tình huống nhé.');

export function findTalk({ tutorTalks }: Learner, id: unknown) {
  const talk = tutorTalks?.find((each) => each.id === Number(id));
  const found = talk && findDialogue(talk.dialogueId);
  if (!found) throw gone();
  return { talk, ...found };
}

/** Whether the learner has been heard in a talk. */
export const hasSpoken = ({ tutorTalks = [] }: Learner, id: unknown) =>
  tutorTalks.some((talk) => talk.id === Number(id) && Object.keys(talk.takes).length > 0);

function findMessage({ learner, query, body }: Call) {
  const id = Math.floor(Number(query.message_id ?? body.message_id) / 10);
  const turns = id % TURNS;
  return { ...findTalk(learner, Math.floor(id / TURNS)), turns, place: turns - 1 };
}

/** A talk in the middle of a lesson, or one that a learner has thought of, stands on no list. */
export function markLearned(learner: Learner, { id }: Situation) {
  if (findLesson(id)?.lesson.type === 'GPT_PRODUCE') finishTalk(learner, id);
  finishNext(learner, 'ai_lumora', id);
}

const messagesOf = (call: Call, lines: TutorLine[], { character }: Situation, key: string) =>
  lines.map(([content, , voice]): BotMessage => {
    const audio = voice === 'silent' ? '' : mediaFor(call).line(content, character.voice);
    return {
      content,
      audio: voice === 'late' ? lateVoice(audio, key) : audio,
      ...savingOf(call.learner, content),
    };
  });

export function openTalk(call: Call, dialogueId: number): ConversationOpening {
  const { learner } = call;
  const found = findDialogue(dialogueId);
  if (!found) throw new Refusal(100, 'Không tìm thấy tình huống này.');
  const earlier = learner.tutorTalks ?? [];
  const talk = { id: (earlier.at(-1)?.id ?? 0) + 1, dialogueId, place: 0, takes: {} };
  learner.tutorTalks = [...earlier, talk].slice(-KEPT);
  return {
    conversation_id: talk.id,
    messages: messagesOf(call, found.dialogue.opening, found.situation, `${learner.id}-${talk.id}`),
    bot_suggest_message_id: idsAfter(talk, 0).bot_suggest_message_id,
  };
}

/** The tutor says it. */
const NOTHING_HEARD = 'Mình chưa nghe thấy gì cả, bạn nói lại to hơn một chút nha 🙁';

/** Whoever says something else is taken to mean the hint, so that nobody is stuck. */
export async function hearTurn(call: Call): Promise<ChatAudioResult> {
  const { samples, audio_url } = await receiveTake(call, 'audio_file');
  const { conversation_id } = JSON.parse(String(call.body.conversation_message ?? '{}'));
  const { talk, dialogue } = findTalk(call.learner, conversation_id);
  const turn = dialogue.turns[talk.place];
  if (!turn) throw gone();

  const lines = [turn.hint[0], ...(turn.mistake ? [turn.mistake.said] : [])];
  const heard = await call.ear.recognise(samples, lines);
  const said = heard?.sentence ?? turn.hint[0];
  const score = await call.ear.score(samples, said);
  if (!score) {
    call.message = NOTHING_HEARD;
    return { content: '', user_audio: audio_url };
  }
  talk.takes[talk.place] = { ...toTake(score), said, audio: audio_url, isSure: Boolean(heard) };
  if (heard) call.learner.saidLines = [...new Set([...(call.learner.saidLines ?? []), said])];
  return { content: said, user_audio: audio_url, ...idsAfter(talk, talk.place + 1) };
}

/** A take counts once it is answered: where the reply was lost, the learner says it again. */
export function answerTurn(call: Call): BotAnswer {
  const { talk, dialogue, situation, turns, place } = findMessage(call);
  const turn = dialogue.turns[place];
  if (!turn) throw gone();
  talk.place = Math.max(talk.place, turns);
  const messages = messagesOf(
    call,
    turn.reply,
    situation,
    `${call.learner.id}-${talk.id}-${place}`,
  );
  if (turns === dialogue.turns.length) {
    messages.at(-1)!.is_finish_message = true;
    markLearned(call.learner, situation);
  }
  return { messages };
}

export function hintFor(call: Call): ChatHint {
  const { dialogue, turns } = findMessage(call);
  return { content: dialogue.turns[turns]?.hint[0] ?? '' };
}

export function correctTurn(call: Call): GrammarCorrection {
  const { talk, dialogue, place } = findMessage(call);
  const { hint, mistake } = dialogue.turns[place] ?? {};
  const take = talk.takes[place];
  if (!hint || !mistake || take?.said !== mistake.said) return {};
  return {
    fixed_sentence: hint[0],
    fixed_sentence_audio: voiceOf(call, hint[0]),
    user_audio: take.audio,
    explanation: mistake.why,
  };
}
