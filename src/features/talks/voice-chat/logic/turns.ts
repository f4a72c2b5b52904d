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
    /** The chat waits for the server's opening or answer. */
    | 'asking'
    /** The chat searches for the next message's voice. */
    | 'probing'
    /** A short pause before the next message, because the last one had no voice to play. */
    | 'pausing'
    /** A voice is playing, and the next message waits for its end. */
    | 'speaking'
    | 'ready'
    /** The learner is recording, and the tutor's next messages wait. */
    | 'recording'
    | 'uploading'
    /** A part of a test has ended. The next message waits until the learner wants to begin the next part. */
    | 'interval';
  due?: DueEvent<TurnsEvent>;

  /** What the tutor has yet to say. */
  queue: BotMessage[];
  /** Set if the chat already shows the first message of the queue, and only its voice is missing. */
  isNextShown: boolean;
  voice: { audio?: string; play: number; isReplay?: boolean };

  conversationId?: Id;
  /** Set while the learner may neither record nor replay. */
  isBusy: boolean;
  /** Which message of the current opening or answer ends `isBusy`. */
  freesMicAt: VoiceChatSettings['freesMicAt'];
  isReplyReceived: boolean | null;
  /** The number of failures in a row. */
  errors: number;
  /** The message id with which the next hint is requested, as soon as the tutor's next message shows. */
  nextHint?: OfMessage;
  /** The message id with which a hint is requested when the learner presses for one. */
  hintAtPress?: OfMessage;

  /** Set once a message with `is_finish_message` is shown. */
  isFinished: boolean;
  finishDue?: DueEvent<TurnsEvent>;
  /** Lets the footer come in when the next voice ends, or when the tutor has nothing more to say. */
  isFooterDue: boolean;
  isFooterIn: boolean;
  /** Set when the learner has left. All events are ignored from then on. */
  isOver: boolean;

  // The requests that `useVoiceChat` has to send. Each new object is sent once.
  probe?: { audio: string; tries: number };
  /** Ends the search for a voice if the file's host doesn't respond. */
  giveUpDue?: DueEvent<TurnsEvent>;
  take?: Take;
  question?: OfMessage;
  hintRequest?: OfMessage;
}

interface Opening {
  conversationId?: Id;
  /** Messages of an earlier visit, oldest first. They show at once, without their voices. */
  history?: BubbleContent[];
  messages: BotMessage[];
  /** The message id for requesting the first hint. Absent if no hint is wanted yet. */
  hint?: OfMessage;
}

/** What the tutor says after a failure. `second` is for the second failure in a row. */
export interface Excuse {
  usual: string;
  second: string;
}

/** The learner's turn, spoken or typed. */
type Take = { type: 'take'; uri: string } | { type: 'typed'; text: string };

export type TurnsEvent =
  /** `opening` is set if the server needn't be asked for it. */
  | { type: 'open'; opening?: Opening }
  | { type: 'opened'; opening: Opening }
  | { type: 'recording'; isOn: boolean }
  | Take
  | { type: 'heard'; row: BubbleContent; question: OfMessage; hint?: OfMessage }
  /**
   * The turn wasn't understood or didn't arrive. `title` says so, in the learner's own bubble if `isUser` is
   * set.
   */
  | { type: 'unheard'; title: string; isUser?: boolean }
  /** Without an `excuse`, the chat doesn't show the failure. */
  | { type: 'uploadFailed'; excuse?: Excuse }
  | { type: 'answer'; messages: BotMessage[] }
  /** `isReply` is set if the server has replied, but without an answer. */
  | { type: 'noAnswer'; isReply: boolean; excuse: Excuse }
  | { type: 'hint'; of: OfMessage; text?: string }
  | { type: 'toggleHint' }
  /** A sentence was added to a lesson set, or removed from the last set that contained it. */
  | { type: 'saved'; text: string; isSaved: boolean }
  | ({ type: 'probed' } & VoiceSearch)
  | { type: 'probeAgain' }
  | { type: 'giveUp' }
  | { type: 'goOn' }
  /** The learner wants to begin the next part of a test. */
  | { type: 'beginPart' }
  | { type: 'finish' }
  | { type: 'replay'; audio: string }
  | { type: 'voiceEnd'; play: number }
  | { type: 'leave' };

/**
 * The pause after each attempt to find a voice, in milliseconds. The file may come a little later than its
 * message. If the last request fails, there is no pause after it.
 */
const PROBE_WAITS = [2000, 2000, 3000, 3000, 3000];
/**
 * If the host of a voice doesn't respond for this many milliseconds, the message is shown without its voice.
 */
const PATIENCE = 10_000;
/** The pause after a message whose voice wasn't found, in milliseconds. */
const AFTER_LOST_VOICE = 300;
/** The pause after a message that has no voice, in milliseconds. */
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

/**
 * Requests the hint for the learner's next turn, or keeps its id in order to request it later. The server may
 * also send an id to a chat without hints.
 */
function noteHint(turns: Turns, hint?: OfMessage): Turns {
  switch (turns.settings.nextHint) {
    case 'atPress':
      return { ...removeHint(turns), hint: undefined, hintRequest: undefined, hintAtPress: hint };
    case 'besideAnswer':
      return { ...turns, hintRequest: hint, nextHint: undefined };
    case undefined:
      return turns;
    default:
      return { ...turns, hintRequest: undefined, nextHint: hint };
  }
}

/** Cancels the event that is due, and the search for a voice. */
const stopped = { due: undefined, probe: undefined, giveUpDue: undefined };

const awaitHost = (): Partial<Turns> => ({
  giveUpDue: { event: { type: 'giveUp' }, after: PATIENCE },
});

/** Stops the tutor in the middle of speaking. */
const interrupt = (turns: Turns): Turns => ({
  ...removeDots(turns),
  ...stopped,
  voice: { play: turns.voice.play },
});

/** Lets the learner speak, because the tutor has nothing more to say. */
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

/** Shows dots for the queue's first message, or its text if the chat shows texts before their voices. */
function announce(turns: Turns, message: BotMessage): Turns {
  if (turns.isNextShown) return turns;
  if (!turns.settings.isTextFirst) return showDots(turns, false);
  return {
    ...showMessage(turns, message),
    isNextShown: true,
    ...(message.is_finish_message && finish(turns.settings)),
  };
}

/** Continues with the queue's next message. */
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

/**
 * Starts an opening or an answer. If the chat shows texts before their voices, the first voice is played
 * without searching for it.
 */
function begin(turns: Turns) {
  const [first] = turns.queue;
  return turns.settings.isTextFirst && first?.audio ? say(turns, first.audio) : goOn(turns);
}

/** Shows the queue's first message, and plays its voice if there is an `address`. */
function say(before: Turns, address?: string): Turns {
  const { isNextShown, isBusy, isFooterIn, freesMicAt, settings } = before;
  const [message, ...queue] = before.queue as [BotMessage, ...BotMessage[]];
  const turns: Turns = {
    ...askHint(isNextShown ? before : showMessage(before, message)),
    queue,
    isNextShown: false,
    ...stopped,
    isBusy: isBusy && freesMicAt === 'lastMessage' && queue.length > 0,
    // Removes the footer whose button began the next part of a test. It stays in place while the part's
    // first voice is searched for.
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

/** Called after a turn that has failed. The tutor continues with what it was saying before. */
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
  // The message id is copied into a new object, because only new objects are sent. The next press then sends
  // a new request.
  if (!text) return isPressedFor ? { ...turns, hintAtPress: { ...of } } : offerHint(turns, false);
  const hinted = { ...turns, hint: { row: turns.hint?.row, text, isOffered: true } };
  return isPressedFor ? showHint(hinted) : hinted;
}

/** The reducer of a chat by voice: the tutor and the learner take turns, one message at a time. */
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
      // With the setting `afterAnyReply`, a reply without an answer doesn't count as a failed turn.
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
      // The hint's row is created again whenever it is shown, so the chat remembers whether the hint is
      // saved. All other rows remember that themselves.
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
      // The learner is replaying an older message. When it ends, this voice is searched for again.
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
