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
import type { Asker } from '../../../core/media';
import { ownName } from '../../../core/own-name';
import { Refusal } from '../../../core/refusal';
import type { Sentence } from '../../../course/content/types';
import { voiceOf } from '../../../course/media-for';
import { UNCLEAR, withGaps } from '../../../speech/expected';
import { hearOwnWords } from '../../../speech/own-words';
import { receiveTake } from '../../../speech/takes';
import { savingOf } from '../../gym/lesson-sets/sets';
import type { Line } from '../../study/study-lessons/course/types';
import { toTake, type Take } from '../free-talk/talk-results';
import { lateVoice } from './late-voices';
import { lineTyped } from './typed-line';

export interface ScriptLine extends Line {
  /** Its voice is still being made when it is first asked for. */
  isLate?: boolean;
  /** What a figure does while it says the line. */
  acting?: Pick<BotMessage, 'action' | 'words'>;
}

export interface ScriptTurn {
  /** What the learner may say. */
  hint: Sentence;
  /** The same with a mistake that many make. */
  mistake?: { said: string; why: string };
  /** Other ways to say it: the reply fits them too. */
  alike?: Sentence[];
  /** Other answers that are understood. */
  others?: Sentence[];
  reply: ScriptLine[];
  /** Answers whoever says something else. */
  otherReply?: ScriptLine[];
}

/** A talk as it is written out: the tutor begins. */
export interface Script {
  opening: ScriptLine[];
  turns: ScriptTurn[];
}

export interface TalkTake extends Take {
  said: string;
  /** The recording's address. Typed turns have none. */
  audio?: string;
  /** Whether it was one of the turn's lines. Else nothing tells how it was pronounced. */
  isSure: boolean;
  /** Whether it was the hint, in one form or another: the turn's reply fits it. */
  isExpected: boolean;
}

export interface WrittenTalk {
  id: number;
  dialogueId: number;
  /** Of the turn that the learner has come to, from 0. */
  place: number;
  /** By the places of their turns. */
  takes: Record<number, TalkTake>;
}

declare module '../../../core/learner' {
  interface Learner {
    /** The latest ones, the newest last. */
    tutorTalks?: WrittenTalk[];
    /** Which of the tutor's hints and samples they have said in a talk. */
    saidLines?: string[];
  }
}

/** An extension follows its talk, and both may still be looked back at. */
const KEPT = 5;

/** The ids of a talk's messages tell the talk, how many turns it has had, and what they are. */
const TURNS = 100;
const idsAfter = (talk: WrittenTalk, turns: number) => {
  const id = (talk.id * TURNS + turns) * 10;
  return { user_message_id: id + 1, group_bot_message_id: id + 2, bot_suggest_message_id: id + 3 };
};

/** The talk of the message that a request names, and how many turns it had had by then. */
export function messageIn({ query, body }: Call) {
  const id = Math.floor(Number(query.message_id ?? body.message_id) / 10);
  return { talkId: Math.floor(id / TURNS), turns: id % TURNS };
}

export const gone = () =>
  new Refusal(201, 'Cuộc trò chuyện này đã khép lại. Bạn mở lại tình huống nhé.');

export function findTalk({ tutorTalks }: Learner, id: unknown) {
  const talk = tutorTalks?.find((each) => each.id === Number(id));
  if (!talk) throw gone();
  return talk;
}

/** Whether the learner has said something in a talk. */
export const hasSpoken = ({ tutorTalks = [] }: Learner, id: unknown) =>
  tutorTalks.some((talk) => talk.id === Number(id) && Object.keys(talk.takes).length > 0);

const expectedIn = ({ hint, mistake, alike = [] }: ScriptTurn) => [
  hint[0],
  ...(mistake ? [mistake.said] : []),
  ...alike.map(([line]) => line),
];

const linesOf = (turn: ScriptTurn) => [
  ...expectedIn(turn),
  ...(turn.others ?? []).map(([line]) => line),
];

const messagesOf = ({ learner }: Call, lines: ScriptLine[], key: string) =>
  lines.map(({ en, audio, isLate, isTask, acting }): BotMessage => ({
    content: en,
    audio: isLate ? lateVoice(audio, key) : audio,
    ...(!isTask && savingOf(learner, en)),
    ...acting,
  }));

/** The tutor says it. */
const NOTHING_HEARD = 'Mình chưa nghe thấy gì cả, bạn nói lại to hơn một chút nha 🙁';
const NOTHING_TYPED = 'Bạn chưa viết gì cả, thử lại nhé!';

interface Scripts {
  /** By its id, which no other kind of talk uses. */
  scriptOf: (asker: Asker, dialogueId: number) => Script | undefined;
  finish: (learner: Learner, dialogueId: number) => void;
}

/** What a kind of talk with the tutor answers, where its dialogues are written out. */
export function writtenTalks({ scriptOf, finish }: Scripts) {
  function findScript(call: Call, id: unknown) {
    const talk = findTalk(call.learner, id);
    const script = scriptOf(call, talk.dialogueId);
    if (!script) throw gone();
    return { talk, turns: script.turns };
  }

  function findTurn(call: Call, id: unknown) {
    const { talk, turns } = findScript(call, id);
    const turn = turns[talk.place];
    if (!turn) throw gone();
    return { talk, turn };
  }

  function findMessage(call: Call) {
    const { talkId, turns: count } = messageIn(call);
    return { ...findScript(call, talkId), count, place: count - 1 };
  }

  function keepTake(talk: WrittenTalk, take: TalkTake) {
    talk.takes[talk.place] = take;
    return idsAfter(talk, talk.place + 1);
  }

  return {
    open(call: Call, dialogueId: number): ConversationOpening {
      const { learner } = call;
      const script = scriptOf(call, dialogueId);
      if (!script) throw new Refusal(100, 'Không tìm thấy tình huống này.');
      const earlier = learner.tutorTalks ?? [];
      const talk = { id: (earlier.at(-1)?.id ?? 0) + 1, dialogueId, place: 0, takes: {} };
      learner.tutorTalks = [...earlier, talk].slice(-KEPT);
      return {
        conversation_id: talk.id,
        messages: messagesOf(call, script.opening, `${learner.id}-${talk.id}`),
        bot_suggest_message_id: idsAfter(talk, 0).bot_suggest_message_id,
      };
    },

    /** The talk goes on with whatever was said, so that nobody is stuck. */
    async hear(call: Call): Promise<ChatAudioResult> {
      const { learner, ear, body } = call;
      const { samples, audio_url } = await receiveTake(call, 'audio_file');
      const { conversation_id } = JSON.parse(String(body.conversation_message ?? '{}'));
      const { talk, turn } = findTurn(call, conversation_id);
      const heard = await hearOwnWords(ear, samples, linesOf(turn), ownName(learner));
      // Any line's score tells whether somebody has spoken.
      const score = await ear.score(samples, heard?.sentence ?? turn.hint[0]);
      if (!score) {
        call.message = NOTHING_HEARD;
        return { content: '', user_audio: audio_url };
      }
      if (heard) learner.saidLines = [...new Set([...(learner.saidLines ?? []), heard.sentence])];
      const said = heard ? withGaps(heard) : UNCLEAR;
      const judged = heard ? toTake(score) : { score: 0, words: [] };
      const isExpected = !!heard && expectedIn(turn).includes(heard.sentence);
      const take = { ...judged, said, audio: audio_url, isSure: !!heard, isExpected };
      return { content: said, user_audio: audio_url, ...keepTake(talk, take) };
    },

    /** A typed turn counts as the line that it comes near to. */
    read(call: Call): ChatAudioResult {
      const { talk, turn } = findTurn(call, call.body.conversation_id);
      const content = String(call.body.message ?? '').trim();
      if (!content) {
        call.message = NOTHING_TYPED;
        return { content };
      }
      const line = lineTyped(content, linesOf(turn));
      const isSure = line !== undefined;
      const isExpected = isSure && expectedIn(turn).includes(line);
      const take = { score: 1, words: [], said: line ?? content, isSure, isExpected };
      return { content, ...keepTake(talk, take) };
    },

    /** A take counts once it is answered: where the reply was lost, the learner says it again. */
    answer(call: Call): BotAnswer {
      const { learner } = call;
      const { talk, turns, count, place } = findMessage(call);
      const turn = turns[place];
      if (!turn) throw gone();
      talk.place = Math.max(talk.place, count);
      const lines = (!talk.takes[place]?.isExpected && turn.otherReply) || turn.reply;
      const messages = messagesOf(call, lines, `${learner.id}-${talk.id}-${place}`);
      if (count === turns.length) {
        messages.at(-1)!.is_finish_message = true;
        finish(learner, talk.dialogueId);
      }
      return { messages };
    },

    hint(call: Call): ChatHint {
      const { turns, count } = findMessage(call);
      return { content: turns[count]?.hint[0] ?? '' };
    },

    correct(call: Call): GrammarCorrection {
      const { talk, turns, place } = findMessage(call);
      const { hint, mistake } = turns[place] ?? {};
      const take = talk.takes[place];
      if (!hint || !mistake || take?.said !== mistake.said) return {};
      return {
        fixed_sentence: hint[0],
        fixed_sentence_audio: voiceOf(call, hint[0]),
        user_audio: take.audio,
        explanation: mistake.why,
      };
    },
  };
}
