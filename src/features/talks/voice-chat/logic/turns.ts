import type { DueEvent } from '#/hooks/due-event';
import type { Id } from '#/utils/id';

import { CARD_ID, type BubbleContent, type SituationCardData } from '../chat-bubble';
import type { VoiceSearch } from '../find-voice';
import type { BotMessage, OfMessage } from '../records';
import type { VoiceChatSettings } from '../types';
import { offerHint, removeDots, removeHint, show, showDots, showHint, type ChatRows } from './rows';

export interface Turns extends ChatRows {
  settings: VoiceChatSettings;
  phase:
    | 'closed'
    /** The server is asked for the opening, or for an answer. */
    | 'asking'
    /** The next message's voice is looked for. */
    | 'probing'
    /** The next message follows one that was silent. */
    | 'pausing'
    /** The next message waits for the end of a voice. */
    | 'speaking'
    | 'ready'
    /** A take holds what the tutor has yet to say. */
    | 'recording'
    | 'uploading'
    /** A part has ended. The next message waits until the learner wants to go on. */
    | 'interval';
  due?: DueEvent<TurnsEvent>;

  /** What the tutor has yet to say. */
  queue: BotMessage[];
  /** The chat shows the first of the queue already: only its voice is to come. */
  isNextShown: boolean;
  voice: { audio?: string; play: number; isReplay?: boolean };

  conversationId?: Id;
  /** The learner may neither record nor replay. */
  isBusy: boolean;
  /** The message that ends this, of the opening or of an answer. */
  freesMicAt: VoiceChatSettings['freesMicAt'];
  isReplyReceived: boolean | null;
  /** Failed turns in a row. */
  errors: number;
  /** Asks for the next hint, once the answer shows. */
  nextHint?: OfMessage;
  /** Asks for it when the learner presses for one. */
  hintAtPress?: OfMessage;

  /** A finish message has come. */
  isFinished: boolean;
  finishDue?: DueEvent<TurnsEvent>;
  /** The footer comes with the next end of a voice, or when all is said. */
  isFooterDue: boolean;
  isFooterIn: boolean;
  /** The learner leaves. */
  isOver: boolean;

  // What is to be sent: a new value each time.
  probe?: { audio: string; tries: number };
  /** Ends the search for a voice whose host doesn't answer. */
  giveUpDue?: DueEvent<TurnsEvent>;
  take?: Take;
  question?: OfMessage;
  hintRequest?: OfMessage;
}

interface Opening {
  conversationId?: Id;
  /** Shows at once and in silence, oldest first. */
  history?: BubbleContent[];
  messages: BotMessage[];
  /** Asks for the first hint; absent where none is wanted yet. */
  hint?: OfMessage;
}

/** What the tutor says to a failure. The second in a row has words of its own. */
export interface Excuse {
  usual: string;
  second: string;
}

/** What the learner says, or writes. */
type Take = { type: 'take'; uri: string } | { type: 'typed'; text: string };

export type TurnsEvent =
  /** With the opening, where the server needn't be asked for it. */
  | { type: 'open'; opening?: Opening }
  | { type: 'opened'; opening: Opening }
  | { type: 'recording'; isOn: boolean }
  | Take
  | { type: 'heard'; row: BubbleContent; question: OfMessage; hint?: OfMessage }
  /** `isUser`: the learner's own bubble says so. */
  | { type: 'unheard'; title: string; isUser?: boolean }
  /** Without an excuse the chat shows nothing of it. */
  | { type: 'uploadFailed'; excuse?: Excuse }
  | { type: 'answer'; messages: BotMessage[] }
  /** `isReply`: the server has replied, though not with an answer. */
  | { type: 'noAnswer'; isReply: boolean; excuse: Excuse }
  | { type: 'hint'; of: OfMessage; text?: string }
  | { type: 'toggleHint' }
  /** A sentence has got into the learner's lesson sets, or out of them. */
  | { type: 'saved'; text: string; isSaved: boolean }
  | ({ type: 'probed' } & VoiceSearch)
  | { type: 'probeAgain' }
  | { type: 'giveUp' }
  | { type: 'goOn' }
  /** The learner wants to go on with the next part. */
  | { type: 'beginPart' }
  | { type: 'finish' }
  | { type: 'replay'; audio: string }
  | { type: 'voiceEnd'; play: number }
  | { type: 'leave' };

/**
 * Milliseconds after each try to find a voice: its file may come a little later than its message. None
 * pass after a last try that fails.
 */
const PROBE_WAITS = [2000, 2000, 3000, 3000, 3000];
/** Milliseconds that a message waits at most for any answer about its voice. */
const PATIENCE = 10_000;
/** Milliseconds from a message whose voice has not come to the next one. */
const AFTER_LOST_VOICE = 300;
/** Milliseconds from a message that has no voice to the next one. */
const AFTER_TEXT = 500;

interface Start {
  settings: VoiceChatSettings;
  card?: SituationCardData;
}

export const newTurns = ({ settings, card }: Start): Turns => ({
  settings,
  phase: 'closed',
  rows: card ? [{ idNow: CARD_ID, title: '', isUser: false, customData: card }] : [],
  lastId: 1,
  queue: [],
  isNextShown: false,
  voice: { play: 0 },
  isBusy: true,
  freesMicAt: 'firstMessage',
  isReplyReceived: null,
  errors: 0,
  isFinished: false,
  isFooterDue: false,
  isFooterIn: false,
  isOver: false,
});

const showMessage = (turns: Turns, message: BotMessage) =>
  show(turns, { ...message, title: message.content ?? '', isUser: false });

const askHint = (turns: Turns): Turns =>
  turns.nextHint ? { ...turns, hintRequest: turns.nextHint, nextHint: undefined } : turns;

const play = (turns: Turns, audio: string, isReplay?: boolean): Turns => ({
  ...turns,
  voice: { audio, play: turns.voice.play + 1, isReplay },
});

/** Notes what brings the hint for the learner's next turn. */
function noteHint(turns: Turns, hint?: OfMessage): Turns {
  switch (turns.settings.nextHint) {
    case 'atPress':
      return { ...removeHint(turns), hint: undefined, hintRequest: undefined, hintAtPress: hint };
    case 'besideAnswer':
      return { ...turns, hintRequest: hint, nextHint: undefined };
    default:
      return { ...turns, hintRequest: undefined, nextHint: hint };
  }
}

/** Nothing is due, and no voice is looked for. */
const stopped = { due: undefined, probe: undefined, giveUpDue: undefined };

const awaitHost = (): Partial<Turns> => ({
  giveUpDue: { event: { type: 'giveUp' }, after: PATIENCE },
});

/** The tutor stops in the middle of what it says. */
const interrupt = (turns: Turns): Turns => ({
  ...removeDots(turns),
  ...stopped,
  voice: { play: turns.voice.play },
});

/** All is said. */
function rest(turns: Turns): Turns {
  const { isFooterIn, isFooterDue, voice } = turns;
  return {
    ...askHint(removeDots(turns)),
    phase: 'ready',
    isBusy: false,
    isFooterIn: isFooterIn || (isFooterDue && !voice.audio),
  };
}

const finish = ({ finishesAfter: after }: VoiceChatSettings): Partial<Turns> =>
  after === 'voice'
    ? { isFinished: true, isFooterDue: true }
    : { isFinished: true, finishDue: { event: { type: 'finish' }, after } };

/** Shows that the queue's first message is on its way, or its text already. */
function announce(turns: Turns, message: BotMessage): Turns {
  if (turns.isNextShown) return turns;
  if (!turns.settings.isTextFirst) return showDots(turns, false);
  return {
    ...showMessage(turns, message),
    isNextShown: true,
    ...(message.is_finish_message && finish(turns.settings)),
  };
}

/** Turns to the queue's next message. */
function goOn(before: Turns): Turns {
  const turns = { ...before, ...stopped };
  const [next] = turns.queue;
  if (!next) return rest(turns);
  if (next.opens_part && !turns.isNextShown)
    return { ...removeDots(turns), phase: 'interval', isFooterIn: true };
  if (!next.audio) return say(turns);
  return {
    ...announce(turns, next),
    phase: 'probing',
    probe: { audio: next.audio, tries: 1 },
    ...awaitHost(),
  };
}

/** Turns to the first message of an opening, or of an answer. */
function begin(turns: Turns) {
  const [first] = turns.queue;
  return turns.settings.isTextFirst && first?.audio ? say(turns, first.audio) : goOn(turns);
}

/** Shows the queue's first message, and plays its voice where that has been found. */
function say(before: Turns, address?: string): Turns {
  const { isNextShown, isBusy, isFooterIn, freesMicAt, settings } = before;
  const [message, ...queue] = before.queue as [BotMessage, ...BotMessage[]];
  const turns: Turns = {
    ...askHint(isNextShown ? before : showMessage(before, message)),
    queue,
    isNextShown: false,
    ...stopped,
    isBusy: isBusy && freesMicAt === 'lastMessage' && queue.length > 0,
    // A new part's first message shows before its voice comes. The footer that led there goes then.
    isFooterIn: isFooterIn && !isNextShown,
    ...(message.is_finish_message && finish(settings)),
  };
  if (address) return { ...play(turns, address), phase: 'speaking' };
  if (!queue.length) return rest(turns);
  const after = message.audio ? AFTER_LOST_VOICE : AFTER_TEXT;
  return { ...turns, phase: 'pausing', due: { event: { type: 'goOn' }, after } };
}

const open = (turns: Turns, { conversationId, history = [], messages, hint }: Opening) =>
  begin({
    ...history.reduce<Turns>(show, turns),
    conversationId,
    queue: messages,
    ...(turns.settings.nextHint === 'atPress' ? { hintAtPress: hint } : { nextHint: hint }),
  });

/** A turn has come to nothing: the tutor goes on with what it was saying before. */
const resume = (turns: Turns) =>
  goOn({ ...removeDots(turns), isBusy: false, isReplyReceived: true });

const excuse = (turns: Turns, title: string, isUser = false) =>
  resume(show(turns, { title, isUser, isError: !isUser }));

function fail(turns: Turns, { usual, second }: Excuse) {
  const errors = turns.errors + 1;
  if (errors !== 2 || turns.settings.forgivesErrors) return excuse({ ...turns, errors }, usual);
  return excuse({ ...turns, errors, isFooterIn: true }, second);
}

function takeHint(turns: Turns, of: OfMessage, text?: string): Turns {
  const isPressedFor = turns.settings.nextHint === 'atPress';
  // A new value: the next press asks once more.
  if (!text) return isPressedFor ? { ...turns, hintAtPress: { ...of } } : offerHint(turns, false);
  const hinted = { ...turns, hint: { row: turns.hint?.row, text, isOffered: true } };
  return isPressedFor ? showHint(hinted) : hinted;
}

/** The tutor and the learner take turns by voice, one message at a time. */
export function takeTurns(turns: Turns, event: TurnsEvent): Turns {
  const { phase, settings, voice, probe } = turns;
  if (turns.isOver) return turns;
  const isServersTurn = phase === 'closed' || phase === 'asking' || phase === 'uploading';

  switch (event.type) {
    case 'open': {
      if (phase !== 'closed') return turns;
      if (!event.opening) return { ...showDots(turns, false), phase: 'asking' };
      const [first] = event.opening.messages;
      if (!first) return open(turns, event.opening);
      const shown = { ...showMessage(turns, first), isNextShown: true };
      return open(shown, { ...event.opening, messages: [first] });
    }
    case 'opened':
      return phase === 'asking' ? open(turns, event.opening) : turns;

    case 'recording':
      if (!event.isOn) return phase === 'recording' ? goOn(turns) : turns;
      return isServersTurn ? turns : { ...interrupt(turns), phase: 'recording' };
    case 'take':
    case 'typed':
      if (isServersTurn) return turns;
      return {
        ...showDots(removeHint(interrupt(turns)), true),
        phase: 'uploading',
        isBusy: true,
        isReplyReceived: false,
        take: event,
      };
    case 'heard':
      if (phase !== 'uploading') return turns;
      return {
        ...showDots(
          noteHint(offerHint(show(removeHint(turns), event.row), false), event.hint),
          false,
        ),
        phase: 'asking',
        queue: [],
        isNextShown: false,
        isReplyReceived: true,
        errors: 0,
        question: event.question,
      };
    case 'unheard':
      if (phase !== 'uploading') return turns;
      return excuse({ ...offerHint(turns, true), errors: 0 }, event.title, event.isUser);
    case 'uploadFailed':
      if (phase !== 'uploading') return turns;
      return event.excuse ? fail(offerHint(turns, false), event.excuse) : resume(turns);

    case 'answer':
      if (phase !== 'asking') return turns;
      return begin({ ...turns, queue: event.messages, freesMicAt: settings.freesMicAt });
    case 'noAnswer':
      if (phase !== 'asking') return turns;
      // A chat whose next hint comes after any reply counts such a reply as no error.
      return event.isReply && settings.nextHint === 'afterAnyReply'
        ? { ...fail(turns, event.excuse), errors: 0 }
        : fail({ ...turns, nextHint: undefined }, event.excuse);

    case 'hint':
      return event.of === turns.hintRequest ? takeHint(turns, event.of, event.text) : turns;
    case 'toggleHint':
      if (turns.hint?.row) return removeHint(turns);
      if (!turns.hintAtPress) return showHint(turns);
      return { ...turns, hintRequest: turns.hintAtPress, hintAtPress: undefined };

    case 'saved': {
      // Only the hint has to be noted: its row is made anew each time. Other rows keep their own mark.
      const { hint } = turns;
      if (hint?.text !== event.text) return turns;
      return { ...turns, hint: { ...hint, isSaved: event.isSaved } };
    }

    case 'probed':
      if (phase !== 'probing' || !probe) return turns;
      if (!event.address) {
        if (event.isFailed && probe.tries === PROBE_WAITS.length) return say(turns);
        const after = PROBE_WAITS[probe.tries - 1]!;
        const again: Turns = { ...turns, due: { event: { type: 'probeAgain' }, after } };
        return event.isUnanswered ? again : { ...again, ...awaitHost() };
      }
      // An older message is being heard once more: at its end, this one is looked for again.
      if (voice.audio) return { ...turns, ...stopped, phase: 'speaking' };
      return say(turns, event.address);
    case 'probeAgain':
      if (phase !== 'probing' || !probe) return turns;
      if (probe.tries === PROBE_WAITS.length) return say(turns);
      return { ...turns, due: undefined, probe: { ...probe, tries: probe.tries + 1 } };
    case 'giveUp':
      return event === turns.giveUpDue?.event ? say(turns) : turns;
    case 'goOn':
      return phase === 'pausing' ? goOn(turns) : turns;

    case 'beginPart':
      if (phase !== 'interval') return turns;
      return goOn({ ...showMessage(turns, turns.queue[0]!), isNextShown: true });

    case 'finish': {
      const isSaid = !turns.queue.length && phase !== 'recording';
      return { ...turns, isFooterDue: true, isFooterIn: turns.isFooterIn || isSaid };
    }
    case 'replay':
      return turns.isBusy || phase === 'recording' ? turns : play(turns, event.audio, true);
    case 'voiceEnd': {
      if (!voice.audio || event.play !== voice.play) return turns;
      const isFooterIn = turns.isFooterIn || turns.isFooterDue;
      const silent = { ...turns, voice: { play: voice.play }, isFooterIn };
      return phase === 'speaking' ? goOn(silent) : silent;
    }
    case 'leave':
      return { ...interrupt(turns), finishDue: undefined, isOver: true };
  }
}
