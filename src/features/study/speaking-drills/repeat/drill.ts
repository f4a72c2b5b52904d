import type { DueEvent } from '#/hooks/due-event';

/** The lowest score, from 0 to 1, with which a take is right. */
const PASS = 0.5;

/**
 * The introduction of the sentence, in milliseconds. The sentence rises into its place for `RISE`, and its
 * translation for another `RISE`. Then the learner has `READING` to read them.
 */
export const RISE = 500;
const READING = 300;
/** How long each verdict stays on screen, in milliseconds. */
const PHRASE_RIGHT = 2000;
const SENTENCE_RIGHT = 3000;
const WRONG = 3000;

export interface Drill {
  /** What the learner does: hear the sentence, say its phrases, say all of it. */
  stage: 'listen' | 'phrases' | 'sentence' | 'over';
  phraseCount: number;
  /**
   * The index of the phrase that the learner says now, or said last. Absent until the sentence has been
   * introduced.
   */
  phrase?: number;
  isSpeaking: boolean;
  verdict?: 'right' | 'wrong';
  /** Whether the button "Tiếp tục" ("Continue") is offered. */
  mayGoOn: boolean;
  due?: DueEvent<DrillEvent>;
}

export type DrillEvent =
  | { type: 'heard'; hasTranslation: boolean }
  | { type: 'introduced' }
  | { type: 'speak' }
  | { type: 'score'; total?: number }
  /** An attempt has ended, whether or not it was scored. */
  | { type: 'silent' }
  /** A verdict has been shown for long enough. */
  | { type: 'settle' }
  | { type: 'goOn' };

export const newDrill = (phraseCount: number): Drill => ({
  stage: 'listen',
  phraseCount,
  isSpeaking: false,
  mayGoOn: false,
});

/** Begins a stage or a phrase, without the verdict and the timer of the one before. */
const begin = ({ phraseCount }: Drill, stage: Drill['stage'], phrase?: number): Drill => ({
  ...newDrill(phraseCount),
  stage,
  phrase,
});

function next(drill: Drill) {
  const { stage, phrase = 0, phraseCount } = drill;
  if (stage === 'sentence') return begin(drill, 'over');
  return phrase + 1 < phraseCount
    ? begin(drill, 'phrases', phrase + 1)
    : begin(drill, 'sentence', drill.phrase);
}

/** The reducer of the drill: the learner hears a sentence, says it phrase by phrase, and then whole. */
export function repeatDrill(drill: Drill, event: DrillEvent): Drill {
  const { stage, isSpeaking, verdict, mayGoOn, phraseCount } = drill;
  switch (event.type) {
    case 'heard': {
      if (stage !== 'listen') return drill;
      if (phraseCount === 0) return begin(drill, 'sentence');
      const after = RISE + (event.hasTranslation ? RISE : 0) + READING;
      return { ...begin(drill, 'phrases'), due: { event: { type: 'introduced' }, after } };
    }
    case 'introduced':
      return begin(drill, 'phrases', 0);
    case 'speak':
      // After a wrong take the learner may continue, even if they cut its verdict short by speaking again.
      return {
        ...drill,
        isSpeaking: true,
        verdict: undefined,
        mayGoOn: mayGoOn || verdict === 'wrong',
        due: undefined,
      };
    case 'score': {
      if (!isSpeaking) return drill;
      const isRight = (event.total ?? 0) >= PASS;
      const rightFor = stage === 'phrases' ? PHRASE_RIGHT : SENTENCE_RIGHT;
      return {
        ...drill,
        isSpeaking: false,
        verdict: isRight ? 'right' : 'wrong',
        due: { event: { type: 'settle' }, after: isRight ? rightFor : WRONG },
      };
    }
    case 'silent':
      return isSpeaking ? { ...drill, isSpeaking: false } : drill;
    case 'settle':
      if (verdict === 'right') return next(drill);
      return { ...drill, verdict: undefined, mayGoOn: true, due: undefined };
    case 'goOn':
      return mayGoOn && !isSpeaking ? next(drill) : drill;
  }
}
