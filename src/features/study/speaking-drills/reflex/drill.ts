import {
  markWords,
  scoreOf,
  wordsOf,
  type Mark,
} from '#/features/study/phrase-steps/hidden-words/sentence';
import type { DueEvent } from '#/hooks/due-event';
import { isImage, isVideo } from '#/utils/file-names';

import type { ReflexData, ReflexMessage } from '../content';

/** All in milliseconds: until the learner may speak; after a line's last verdict; after a picture. */
const MIC_DELAY = 1000;
const VERDICT_TIME = 2000;
const PICTURE_TIME = 1500;

/** The share of an answer's words that has to be heard, in percent. */
const PASS_MARK = 60;
/** Nobody is held at one line for longer. */
const MOST_TRIES = 3;

/** What the learner does with a message. One without a use draws nothing. */
export function taskOf({ type, tip, true_answer, content_en = '', audio }: ReflexMessage) {
  if (type === 'image') return isImage(content_en) || isVideo(content_en) ? 'watch' : undefined;
  if (type !== 'text') return undefined;
  if (tip && wordsOf(true_answer).length > 0) return 'say';
  return content_en || audio ? 'hear' : undefined;
}

/** A result for a line. */
export interface Take {
  /** Of the answer's words. */
  marks: Mark[];
  isPassed: boolean;
}

export interface Drill {
  /** The message whose turn it is; as many as there are once all have had theirs. */
  at: number;
  mic: 'hidden' | 'shut' | 'open';
  /** From the press on the microphone to the end of that attempt. */
  isSpeaking: boolean;
  /** Results for the line whose turn it is, also those in which nothing was heard. */
  tries: number;
  /** Its answer may be looked at. */
  hasHint: boolean;
  /** The last one of each line. */
  takes: Record<number, Take>;
  /** A new value for each verdict: how many tries it took, and whether that was enough. */
  verdict?: { tries: number; isPassed: boolean };
  due?: DueEvent<DrillEvent>;
}

export type DrillEvent =
  | { type: 'openMic' }
  /** A message has been heard, or a picture seen. */
  | { type: 'over'; at: number }
  | { type: 'goOn' }
  | { type: 'speak' }
  /** That attempt is over, with a result or without. */
  | { type: 'silent' }
  | { type: 'result'; text: string };

type Script = Required<Pick<ReflexData, 'messages'>> & ReflexData;

function turnTo(at: number, { messages }: Script, takes: Drill['takes'] = {}): Drill {
  const isSaid = (message?: ReflexMessage) => !!message && taskOf(message) === 'say';
  return {
    at,
    // After the last line the microphone stays, for whoever wants to go on practising.
    mic: at === messages.length && isSaid(messages.at(-1)) ? 'open' : 'hidden',
    isSpeaking: false,
    tries: 0,
    hasHint: false,
    takes,
    due: isSaid(messages[at]) ? { event: { type: 'openMic' }, after: MIC_DELAY } : undefined,
  };
}

export const startDrill = (script: Script) => turnTo(0, script);

/** The recogniser writes "I" and "tea." where a bare word is looked for. */
function markHeard(answer: string[], text: string, mapping: ReflexData['word_mapping']) {
  const asWritten = markWords(answer, text, mapping);
  const inLowerCase = markWords(answer, text.toLowerCase(), mapping);
  return answer.map((_, place) => asWritten[place] || inLowerCase[place]);
}

function judge(drill: Drill, text: string, { messages, word_mapping }: Script): Drill {
  const { at, takes } = drill;
  const answer = wordsOf(messages[at]?.true_answer);
  const tries = drill.tries + 1;
  if (!text.trim()) {
    const silence = { marks: answer.map(() => false), isPassed: false };
    return { ...drill, tries, takes: { [at]: silence, ...takes } };
  }

  const marks = markHeard(answer, text, word_mapping);
  const isPassed = scoreOf(marks) >= PASS_MARK;
  const judged: Drill = {
    ...drill,
    tries,
    takes: { ...takes, [at]: { marks, isPassed } },
    verdict: { tries, isPassed },
    hasHint: drill.hasHint || !isPassed,
  };
  if (!isPassed && tries < MOST_TRIES) return judged;
  // A take that began now could not be stopped once the next message hides the button.
  return { ...judged, mic: 'shut', due: { event: { type: 'goOn' }, after: VERDICT_TIME } };
}

/** One message after the other. Each leads on once, however its sound, picture or takes end. */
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
