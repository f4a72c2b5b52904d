import type {
  ConversationContent,
  ConversationMessage,
  ConversationRecord,
  ConversationTurnData,
} from '#/features/talks/free-talk/conversation';
import { osName } from '#/platform/device';
import { capitalizeFirstLetter } from '#/utils/texts';

export interface FilmedTalk {
  phase:
    /** The talk is being requested. */
    | 'opening'
    | 'failed'
    | 'speaking'
    // From here to 'judging', the film repeats the stretch in which the character listens.
    | 'learnersTurn'
    | 'recording'
    /** The recording is being transcribed. */
    | 'transcribing'
    /** The answer is being sent to the server. */
    | 'sending'
    /** The learner sees whether the answer was right. */
    | 'judging'
    | 'over';
  record?: ConversationRecord;
  /** The character's current turn, or the one that the learner is answering. */
  turn: ConversationContent;
  line: number;
  /** The character's next turn, which begins after the judgement. */
  reply?: ConversationContent;
  /** Whether the film has shown its first frame. */
  isReady: boolean;
  isPaused: boolean;
  /** The target of the current seek, in seconds. Positions are ignored until the player has reached it. */
  seek?: { to: number };
  /** The target of the last seek, and when the player reported reaching it. */
  landed?: { to: number; now: number };
  subtitle?: ConversationMessage;
  /** Whether the microphone opens without a press. */
  isAuto: boolean;
  /** The learner's words, as they were recognised. */
  words: string;
  /** When the learner was asked. Undefined once their first words have been recognised. */
  askedAt?: number;
  responseTime: number | string;
  lastAnswer?: string;
  /** The learner's latest answer. Each new object is sent to the server. */
  said?: Pick<ConversationTurnData, 'message' | 'message_url' | 'response_time'>;
}

/** The events of a talk. `now` is the clock's time in milliseconds. */
export type FilmedTalkEvent =
  | { type: 'open' }
  | { type: 'opened'; record?: ConversationRecord }
  /** The talk couldn't be loaded, or its film can't be played. */
  | { type: 'failed' }
  | { type: 'ready' }
  | { type: 'position'; seconds: number; now: number }
  /** The player has reached the target of this seek. */
  | { type: 'arrived'; seek: FilmedTalk['seek']; now: number }
  | { type: 'filmEnd'; now: number }
  /** The browser has refused to play the film. */
  | { type: 'refused' }
  | { type: 'tap' }
  | { type: 'autoMic' }
  | { type: 'recording'; isOn: boolean }
  | { type: 'transcribing'; isOn: boolean }
  | { type: 'words'; text: string; now: number }
  | { type: 'answer'; text: string; url?: string; now: number }
  | { type: 'reply'; content?: ConversationContent }
  | { type: 'noReply' }
  | { type: 'judged' };

type Untimed<Event> = Event extends { now: number } ? Omit<Event, 'now'> : Event;
/** An event from a screen. `useFilmedTalk` adds the time. */
export type ScreenEvent = Untimed<FilmedTalkEvent>;

const isIos = osName === 'ios';

/** The time between two positions that the player reports, in milliseconds. */
export const POSITION_INTERVAL = isIos ? 50 : 150;
/**
 * A stretch of the film may end up to this many milliseconds early, because the player might report its next
 * position too late.
 */
const LEAD = isIos ? 180 : 240;
/**
 * A gap between two stretches is played if it is at most this long, in milliseconds. Longer gaps are
 * skipped.
 */
const GAP = 300;
/**
 * The character's last line stays on screen as the subtitle while the character listens, and for this many
 * milliseconds before and after.
 */
const HOLD = { before: 310, after: 100 };
/** How far a reported position may be off, in seconds. */
const SLACK = 0.5;

export const newTalk: FilmedTalk = {
  phase: 'opening',
  turn: {},
  line: 0,
  isReady: false,
  isPaused: false,
  isAuto: false,
  words: '',
  responseTime: 0,
};

const LISTENING: readonly FilmedTalk['phase'][] = [
  'learnersTurn',
  'recording',
  'transcribing',
  'sending',
  'judging',
];
export const isListening = ({ phase }: FilmedTalk) => LISTENING.includes(phase);

const linesOf = (turn?: ConversationContent) => turn?.conversation_messages ?? [];

/**
 * The start and the end of a stretch of the film, in milliseconds. A line without an end gets 0, and so is
 * over at once.
 */
type Stretch = readonly [start: number | undefined, end: number];

const stretchOf = (line?: ConversationMessage): Stretch => [
  line?.message_video_start_time,
  line?.message_video_end_time ?? 0,
];
const listeningOf = (turn: ConversationContent): Stretch => [
  turn.record_video_start_time,
  turn.record_video_end_time ?? Infinity,
];

/**
 * Seeks to the start of a stretch, unless the film is already in the stretch or about to reach it. `from` is
 * the film's position, in milliseconds.
 */
function startVideo(talk: FilmedTalk, [start, end]: Stretch, from = Infinity): FilmedTalk {
  if (start === undefined || (from >= start - GAP && from < end)) return talk;
  return { ...talk, seek: { to: start / 1000 } };
}

/** Starts a turn of the character. `from` is the film's current position, in milliseconds. */
function speak(talk: FilmedTalk, turn: ConversationContent, from?: number) {
  const speaking = { ...talk, phase: 'speaking', turn, line: 0, reply: undefined } as const;
  return startVideo(speaking, stretchOf(linesOf(turn)[0]), from);
}

/**
 * Whether the talk ends with the current line. That has to be the last line of a turn. A turn of one line
 * can only end the talk once the learner has spoken.
 */
function isClosing({ turn, line, said }: FilmedTalk) {
  const lines = linesOf(turn);
  const isLast = line === lines.length - 1;
  return isLast && lines[line]?.conversation_status === 'END' && (line > 0 || !!said);
}

function showMic(talk: FilmedTalk, from: number, now: number): FilmedTalk {
  const listening = { ...talk, askedAt: now, responseTime: 0 };
  return startVideo(
    { ...listening, phase: talk.isAuto ? 'recording' : 'learnersTurn' },
    listeningOf(talk.turn),
    from,
  );
}

/**
 * Moves the talk on if the current stretch of the film ends at this position: to the next line, to the
 * learner's turn, or to the end of the talk. While the character listens, their stretch starts again.
 *
 * The position is Infinity if the whole film has ended. Only a seek can then make it play again.
 */
function follow(talk: FilmedTalk, position: number, now: number): FilmedTalk {
  const { turn, line } = talk;
  if (isListening(talk)) {
    const listening = listeningOf(turn);
    return position >= listening[1] - LEAD ? startVideo(talk, listening) : talk;
  }
  const [, end] = stretchOf(linesOf(turn)[line]);
  if (isClosing(talk)) return position >= end ? { ...talk, phase: 'over' } : talk;
  if (position <= end - LEAD) return talk;

  const from = position === Infinity ? Infinity : end;
  const next = linesOf(turn)[line + 1];
  if (!next) return showMic(talk, from, now);
  return startVideo({ ...talk, line: line + 1 }, stretchOf(next), from);
}

/**
 * Returns the line to show as the subtitle. While the character listens, that is the last line of their
 * turn, even if a phone that stalled has reported no position within that line.
 */
function getSubtitle({ turn }: FilmedTalk, position: number) {
  const said = linesOf(turn).filter((line) => {
    const [start = Infinity, end] = stretchOf(line);
    return start <= position && position <= end;
  });
  if (said.length) return said.at(-1);
  const [start = Infinity, end] = listeningOf(turn);
  return position >= start - HOLD.before && position <= end + HOLD.after
    ? linesOf(turn).at(-1)
    : undefined;
}

const isPlaying = (talk: FilmedTalk) =>
  !talk.seek && (talk.phase === 'speaking' || isListening(talk));

/**
 * Whether a position is older than the last seek. Phones report the end of a seek at once, and may still
 * report old positions after it.
 */
const isOutdated = ({ landed }: FilmedTalk, seconds: number, now: number) =>
  !!landed && Math.abs(seconds - landed.to) > (now - landed.now) / 1000 + SLACK;

function atPosition(talk: FilmedTalk, seconds: number, now: number) {
  if (!isPlaying(talk) || isOutdated(talk, seconds, now)) return talk;
  const position = seconds * 1000;
  const next = follow(talk, position, now);
  const subtitle = getSubtitle(talk, position);
  return subtitle === talk.subtitle ? next : { ...next, subtitle };
}

/** Shows the recognised words. The first ones end the response time, but an empty text doesn't. */
function userMessage(talk: FilmedTalk, text: string, now: number): FilmedTalk {
  const words = capitalizeFirstLetter(text);
  if (!text.trim() || talk.askedAt === undefined) return { ...talk, words };
  const responseTime = ((now - talk.askedAt) / 1000).toFixed(1);
  return { ...talk, words, askedAt: undefined, responseTime };
}

/** The text that a record button sends if the answer couldn't be transcribed. */
const UNHEARD = '...';

function afterUserAnswer(talk: FilmedTalk, text: string, url: string | undefined, now: number) {
  const heard = text === UNHEARD ? talk : userMessage(talk, text, now);
  const isSilent = !text.trim();
  // An answer that repeats the previous one gets a space at its end, so that the two texts differ.
  const answer = text === heard.lastAnswer ? `${text} ` : text;
  return {
    ...heard,
    phase: 'sending' as const,
    lastAnswer: isSilent ? heard.lastAnswer : answer,
    said: {
      message: isSilent ? '<silent>' : answer,
      message_url: url,
      response_time: heard.responseTime,
    },
  };
}

/**
 * The reducer of a filmed talk. The character and the learner take turns until the character says goodbye.
 */
export function filmedTalk(talk: FilmedTalk, event: FilmedTalkEvent): FilmedTalk {
  const { phase } = talk;
  const isAwaited = phase === 'learnersTurn' || phase === 'recording' || phase === 'transcribing';
  switch (event.type) {
    case 'open':
      return phase === 'failed' ? newTalk : talk;
    case 'opened': {
      const { record } = event;
      const turn = record?.content;
      if (phase !== 'opening') return talk;
      return turn && linesOf(turn).length
        ? speak({ ...talk, record }, turn, 0)
        : { ...talk, phase: 'failed' };
    }
    case 'failed':
      return phase === 'over' ? talk : { ...talk, phase: 'failed' };

    case 'ready':
      return { ...talk, isReady: true };
    case 'position':
      return atPosition(talk, event.seconds, event.now);
    case 'arrived': {
      const { seek, now } = event;
      if (!seek || seek !== talk.seek) return talk;
      return { ...talk, seek: undefined, landed: { to: seek.to, now } };
    }
    case 'filmEnd':
      return isPlaying(talk) ? follow(talk, Infinity, event.now) : talk;
    case 'refused':
      return phase === 'speaking' ? { ...talk, isPaused: true } : talk;
    case 'tap':
      return phase === 'speaking' ? { ...talk, isPaused: !talk.isPaused } : talk;

    case 'autoMic':
      return { ...talk, isAuto: true };
    // Recording or transcribing can end without an answer, for example if the microphone doesn't open or the
    // connection is lost. The learner can then try again.
    case 'recording':
      if (!event.isOn) return phase === 'recording' ? { ...talk, phase: 'learnersTurn' } : talk;
      return phase === 'learnersTurn' ? { ...talk, phase: 'recording', words: '' } : talk;
    case 'transcribing':
      if (!event.isOn) return phase === 'transcribing' ? { ...talk, phase: 'learnersTurn' } : talk;
      return isAwaited ? { ...talk, phase: 'transcribing' } : talk;
    case 'words':
      return userMessage(talk, event.text, event.now);
    case 'answer':
      return isAwaited ? afterUserAnswer(talk, event.text, event.url, event.now) : talk;

    case 'reply':
      return phase === 'sending' ? { ...talk, phase: 'judging', reply: event.content } : talk;
    case 'noReply':
      return phase === 'sending' ? { ...talk, phase: 'learnersTurn' } : talk;
    case 'judged':
      if (phase !== 'judging' || !talk.reply) return talk;
      return speak({ ...talk, words: '' }, talk.reply);
  }
}
