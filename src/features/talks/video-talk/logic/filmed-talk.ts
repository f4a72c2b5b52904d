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
    /** The server is asked for the talk. */
    | 'opening'
    | 'failed'
    | 'speaking'
    // From here on the film shows over and over how the character listens.
    | 'learnersTurn'
    | 'recording'
    /** The recording is being turned into words. */
    | 'transcribing'
    /** The words are on their way to the server. */
    | 'sending'
    /** The learner sees whether the answer was right. */
    | 'judging'
    | 'over';
  record?: ConversationRecord;
  /** What the character says now, and has said last. */
  turn: ConversationContent;
  line: number;
  /** What it says after the judgement. */
  reply?: ConversationContent;
  /** The film has shown its first picture. */
  isReady: boolean;
  isPaused: boolean;
  /** Where the film is being sent, in seconds. Until it is there, its positions mean nothing. */
  seek?: { to: number };
  /** Where it was sent last, and when it said that it had arrived. */
  landed?: { to: number; now: number };
  subtitle?: ConversationMessage;
  /** The microphone opens without a press. */
  isAuto: boolean;
  /** What the learner was heard to say. */
  words: string;
  /** Since when an answer is awaited; absent once the first words have come. */
  askedAt?: number;
  responseTime: number | string;
  lastAnswer?: string;
  /** The latest answer: a new value for each one that is to be sent. */
  said?: Pick<ConversationTurnData, 'message' | 'message_url' | 'response_time'>;
}

/** `now` is the clock's time in milliseconds. */
export type FilmedTalkEvent =
  | { type: 'open' }
  | { type: 'opened'; record?: ConversationRecord }
  /** The talk can't be had, or its film can't be played. */
  | { type: 'failed' }
  | { type: 'ready' }
  | { type: 'position'; seconds: number; now: number }
  /** The film is where this has sent it. */
  | { type: 'arrived'; seek: FilmedTalk['seek']; now: number }
  | { type: 'filmEnd'; now: number }
  /** The browser doesn't let the film play. */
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
/** What a screen tells, which leaves the time to the talk's own clock. */
export type ScreenEvent = Untimed<FilmedTalkEvent>;

const isIos = osName === 'ios';

/** Milliseconds between two positions that the player tells. */
export const POSITION_INTERVAL = isIos ? 50 : 150;
/** So many milliseconds early a stretch is left: the next position may come too late. */
const LEAD = isIos ? 180 : 240;
/** Milliseconds that the film may play on by itself to the next stretch. */
const GAP = 300;
/** The last line stays in sight for so many milliseconds around the listening. */
const HOLD = { before: 310, after: 100 };
/** Seconds that a position may be off. */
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

/** A stretch of the film, in milliseconds. Without an end it is over at once. */
type Stretch = readonly [start: number | undefined, end: number];

const stretchOf = (line?: ConversationMessage): Stretch => [
  line?.message_video_start_time,
  line?.message_video_end_time ?? 0,
];
const listeningOf = (turn: ConversationContent): Stretch => [
  turn.record_video_start_time,
  turn.record_video_end_time ?? Infinity,
];

/** Sends the film to a stretch, unless it stands at `from` and comes there by itself. */
function startVideo(talk: FilmedTalk, [start, end]: Stretch, from = Infinity): FilmedTalk {
  if (start === undefined || (from >= start - GAP && from < end)) return talk;
  return { ...talk, seek: { to: start / 1000 } };
}

/** `from` is where the film stands, in milliseconds. */
function speak(talk: FilmedTalk, turn: ConversationContent, from?: number) {
  const speaking = { ...talk, phase: 'speaking', turn, line: 0, reply: undefined } as const;
  return startVideo(speaking, stretchOf(linesOf(turn)[0]), from);
}

/** The last line closes the talk when it says so. Nobody ends a talk before the learner has spoken. */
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
 * What follows where the film has come to: the next line, the learner's turn, or the listening once more.
 * A film that has ended, given as the position Infinity, has to be sent there: it doesn't play on.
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
 * The line that is being said. Around the listening it is the turn's last one, taken from the turn itself:
 * a phone that stalls may never have told a position within it.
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

/** A phone says at once that it has arrived, and may then still tell where it was. */
const isOutdated = ({ landed }: FilmedTalk, seconds: number, now: number) =>
  !!landed && Math.abs(seconds - landed.to) > (now - landed.now) / 1000 + SLACK;

function atPosition(talk: FilmedTalk, seconds: number, now: number) {
  if (!isPlaying(talk) || isOutdated(talk, seconds, now)) return talk;
  const position = seconds * 1000;
  const next = follow(talk, position, now);
  const subtitle = getSubtitle(talk, position);
  return subtitle === talk.subtitle ? next : { ...next, subtitle };
}

/** The first words stop the clock; an empty text is none. */
function userMessage(talk: FilmedTalk, text: string, now: number): FilmedTalk {
  const words = capitalizeFirstLetter(text);
  if (!text.trim() || talk.askedAt === undefined) return { ...talk, words };
  const responseTime = ((now - talk.askedAt) / 1000).toFixed(1);
  return { ...talk, words, askedAt: undefined, responseTime };
}

/** Comes from a record button in place of words that could not be had. */
const UNHEARD = '...';

function afterUserAnswer(talk: FilmedTalk, text: string, url: string | undefined, now: number) {
  const heard = text === UNHEARD ? talk : userMessage(talk, text, now);
  const isSilent = !text.trim();
  // The server takes the same answer a second time only when it differs.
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

/** A filmed character and the learner take turns, until the server has the character say goodbye. */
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
    // Both may end without words: the microphone didn't open, or the connection has gone.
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
