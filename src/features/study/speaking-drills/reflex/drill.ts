import {
  markWords,
  scoreOf,
  wordsOf,
  type Mark,
} from '#/features/study/phrase-steps/hidden-words/sentence';
import type { DueEvent } from '#/hooks/due-event';
import { isImage, isVideo } from '#/utils/file-names';

import type { ReflexData, ReflexMessage } from '../content';

/**
 * Pauses in milliseconds: before the learner may say a message, after the last verdict on it, and after a
 * picture or video.
 */
const MIC_DELAY = 1000;
const VERDICT_TIME = 2000;
const PICTURE_TIME = 1500;

/** The share of an answer's words that has to be heard, in percent. */
const PASS_MARK = 60;
/** From this try on, the conversation continues even after a wrong answer. */
const MOST_TRIES = 3;

/** Returns what the learner does with a message. Messages for which this is undefined are left out. */
export function taskOf({ type, tip, true_answer, content_en = '', audio }: ReflexMessage) {
  if (type === 'image') return isImage(content_en) || isVideo(content_en) ? 'watch' : undefined;
  if (type !== 'text') return undefined;
  if (tip && wordsOf(true_answer).length > 0) return 'say';
  return content_en || audio ? 'hear' : undefined;
}

/** The result of a try at a message. */
export interface Take {
  /** For each word of the answer, whether it was said. */
  marks: Mark[];
  isPassed: boolean;
}

export interface Drill {
  /** The index of the current message. After the last one, it is the number of messages. */
  at: number;
  mic: 'hidden' | 'shut' | 'open';
  /** True from the press on the microphone until that attempt has ended. */
  isSpeaking: boolean;
  /** The number of tries at the current message, including those in which nothing was heard. */
  tries: number;
  /** Whether the learner may peek at the answer. */
  hasHint: boolean;
  /**
   * The last result for each message, keyed by the message's index. Silence doesn't replace an earlier
   * result.
   */
  takes: Record<number, Take>;
  /** The last verdict on the current message, and the number of tries until then. */
  verdict?: { tries: number; isPassed: boolean };
  due?: DueEvent<DrillEvent>;
}

export type DrillEvent =
  | { type: 'openMic' }
  /** A message or video has been played, or a picture shown. */
  | { type: 'over'; at: number }
  | { type: 'goOn' }
  | { type: 'speak' }
  /** The attempt has ended, with or without a result. */
  | { type: 'silent' }
  | { type: 'result'; text: string };

type Script = Required<Pick<ReflexData, 'messages'>> & ReflexData;

function turnTo(at: number, { messages }: Script, takes: Drill['takes'] = {}): Drill {
  const isSaid = (message?: ReflexMessage) => !!message && taskOf(message) === 'say';
  return {
    at,
    // If the last message is one that the learner has to say, the microphone opens again after it, so that
    // they can keep practising. These recordings are saved, but get no verdict.
    mic: at === messages.length && isSaid(messages.at(-1)) ? 'open' : 'hidden',
    isSpeaking: false,
    tries: 0,
    hasHint: false,
    takes,
    due: isSaid(messages[at]) ? { event: { type: 'openMic' }, after: MIC_DELAY } : undefined,
  };
}

export const startDrill = (script: Script) => turnTo(0, script);

function judge(drill: Drill, text: string, { messages, word_mapping }: Script): Drill {
  const { at, takes } = drill;
  const answer = wordsOf(messages[at]?.true_answer);
  const tries = drill.tries + 1;
  if (!text.trim()) {
    const silence = { marks: answer.map(() => false), isPassed: false };
    return { ...drill, tries, takes: { [at]: silence, ...takes } };
  }

  const marks = markWords(answer, text, word_mapping);
  const isPassed = scoreOf(marks) >= PASS_MARK;
  const judged: Drill = {
    ...drill,
    tries,
    takes: { ...takes, [at]: { marks, isPassed } },
    verdict: { tries, isPassed },
    hasHint: drill.hasHint || !isPassed,
  };
  if (!isPassed && tries < MOST_TRIES) return judged;
  // Locks the microphone. Otherwise the learner could begin another take, and couldn't stop it once the next
  // message hides the button.
  return { ...judged, mic: 'shut', due: { event: { type: 'goOn' }, after: VERDICT_TIME } };
}

/**
 * The reducer of the drill. It goes through the messages one after another. Each message leads to the next
 * only once, even if its end is reported twice.
 */
export function reflexDrill(drill: Drill, event: DrillEvent, script: Script): Drill {
  const { at, mic, takes } = drill;
  const message = script.messages[at];
  const use = message && taskOf(message);

  switch (event.type) {
    case 'openMic':
      return { ...drill, mic: 'open', due: undefined };
    case 'over':
      if (event.at !== at || drill.due || use === 'say') return drill;
      if (use === 'hear') return turnTo(at + 1, script, takes);
      return { ...drill, due: { event: { type: 'goOn' }, after: PICTURE_TIME } };
    case 'goOn':
      return turnTo(at + 1, script, takes);
    case 'speak':
      return { ...drill, isSpeaking: true };
    case 'silent':
      return { ...drill, isSpeaking: false };
    case 'result':
      return use === 'say' && mic === 'open' ? judge(drill, event.text, script) : drill;
  }
}
