import type {
  BotAnswer,
  BotMessage,
  ChatAudioResult,
  ChatHint,
  ConversationOpening,
} from '../../../../src/features/talks/voice-chat/records';
import type { GrammarCorrection } from '../../../../src/features/talks/voice-chat/requests';
import { isSameText } from '../../../../src/utils/texts';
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
  /** Whether the voice isn't ready yet when the app first requests it. */
  isLate?: boolean;
  /** The gestures and the lips of an animated figure that says the line. */
  acting?: Pick<BotMessage, 'action' | 'words'>;
}

export interface ScriptTurn {
  /** The answer that the tutor expects. The app shows it when the learner asks for a hint. */
  hint: Sentence;
  /** The hint with a common mistake. */
  mistake?: { said: string; why: string };
  /** Other ways to say the hint. The reply fits them too. */
  alike?: Sentence[];
  /** Other answers that are understood. They get `otherReply`, if there is one. */
  others?: Sentence[];
  reply: ScriptLine[];
  /**
   * The reply to any answer other than the hint, its other wordings and its common mistake. If absent,
   * `reply` is used for all answers.
   */
  otherReply?: ScriptLine[];
}

/** A written talk. The tutor begins. */
export interface Script {
  opening: ScriptLine[];
  turns: ScriptTurn[];
}

export interface TalkTake extends Take {
  said: string;
  /** The recording's address. Typed turns have none. */
  audio?: string;
  /** Whether one of the turn's lines was recognised. Otherwise nothing is known about the pronunciation. */
  isSure: boolean;
  /**
   * Whether the learner said the hint, another wording of it, or its common mistake. Otherwise the tutor
   * gives `otherReply`.
   */
  isExpected: boolean;
}

export interface WrittenTalk {
  id: number;
  dialogueId: number;
  /** The index of the learner's current turn. */
  place: number;
  /** The takes, by the indices of their turns. */
  takes: Record<number, TalkTake>;
}

declare module '../../../core/learner' {
  interface Learner {
    /** The learner's latest talks, the newest one last. */
    tutorTalks?: WrittenTalk[];
    /**
     * The lines that the learner has said in talks with the tutor. The list of a situation's sample
     * sentences marks them as done.
     */
    saidLines?: string[];
  }
}

/** The number of talks that are kept, so that a late request can still refer to an earlier one. */
const KEPT = 5;

/**
 * A message's id combines the talk's id, the number of turns so far and the kind of message. A talk must
 * have fewer turns than this.
 */
const TURNS = 100;
const idsAfter = (talk: WrittenTalk, turns: number) => {
  const id = (talk.id * TURNS + turns) * 10;
  return { user_message_id: id + 1, group_bot_message_id: id + 2, bot_suggest_message_id: id + 3 };
};

/** The id of the talk to which the requested message belongs, and how many turns the talk had by then. */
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

/** The app shows these texts as messages of the tutor. */
const NOTHING_HEARD = 'Mình chưa nghe thấy gì cả, bạn nói lại to hơn một chút nha 🙁';
const NOTHING_TYPED = 'Bạn chưa viết gì cả, thử lại nhé!';

interface Scripts {
  /** Returns the script with this id. No other kind of talk uses the same ids. */
  scriptOf: (asker: Asker, dialogueId: number) => Script | undefined;
  finish: (learner: Learner, dialogueId: number) => void;
}

/**
 * Makes the request handlers for one kind of talk with the tutor, whose dialogues are written in advance.
 */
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

    /** Recognises a take. The talk continues whatever was said, so that nobody gets stuck. */
    async hear(call: Call): Promise<ChatAudioResult> {
      const { learner, ear, body } = call;
      const { samples, audio_url } = await receiveTake(call, 'audio_file');
      const { conversation_id } = JSON.parse(String(body.conversation_message ?? '{}'));
      const { talk, turn } = findTurn(call, conversation_id);
      const heard = await hearOwnWords(ear, samples, linesOf(turn), ownName(learner));
      // If no line was recognised, the take is scored against the hint, only to tell speech from silence.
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

    /** Reads a typed turn. It counts as the line that it resembles, if there is one. */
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

    /**
     * Returns the tutor's reply to a take, and only then moves the talk on. If the response to the take
     * itself was lost, the learner can say their line again.
     */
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
      if (!hint || !mistake || !take || !isSameText(take.said, mistake.said)) return {};
      return {
        fixed_sentence: hint[0],
        fixed_sentence_audio: voiceOf(call, hint[0]),
        user_audio: take.audio,
        explanation: mistake.why,
      };
    },
  };
}
