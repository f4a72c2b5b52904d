import type { DueEvent } from '#/hooks/due-event';

/** The state of a question that is read aloud, and of the learner's takes that answer it. */
export interface SpokenAnswer {
  hasQuestionAudio: boolean;
  /**
   * The audio that is playing. When a take starts, the audio stops, and a question that hasn't been read
   * aloud yet is skipped.
   */
  sound: 'intro' | 'question' | 'replay' | 'none';
  take: 'none' | 'recording' | 'recognising';
  /** The words of the latest take, in lower case. Empty until they have been recognised. */
  words: string;
  /** Whether speech was heard in the latest take, but not understood. */
  isUnclear: boolean;
  /** The address of the latest take's recording, which is played to the learner as soon as it arrives. */
  recording?: string;
  /**
   * Whether the learner may continue: true once any take has been understood, even if a later one is not.
   */
  canConfirm: boolean;
  /** When the question appeared, or, once it has been read aloud, when its audio ended. */
  askedAt: number;
  /** Milliseconds from `askedAt` to the start of the first take. */
  responseTime?: number;
  /** Whether the learner has moved on. Results that arrive later are ignored. */
  isOver: boolean;
  due?: DueEvent<AnswerEvent>;
}

export type AnswerEvent =
  | { type: 'show' | 'endSound' | 'speak'; now: number }
  /** The recording has ended, or could not begin. */
  | { type: 'stop' }
  /** The speech recognition has started or ended. */
  | { type: 'recognise'; isOn: boolean }
  | { type: 'hear'; text?: string | null }
  | { type: 'keep'; url?: string | null }
  | { type: 'leave' };

/** If the speech recognition hasn't started this many milliseconds after a take, the take was never sent. */
const SENT_WITHIN = 100;

/** What the server sends as the words if it couldn't understand the speech. */
const UNCLEAR = '…';

/** What the record buttons report as the address if a recording couldn't be uploaded. */
const NOWHERE = 'unknown';

export const newAnswer = (hasQuestionAudio: boolean): SpokenAnswer => ({
  hasQuestionAudio,
  sound: 'intro',
  take: 'none',
  words: '',
  isUnclear: false,
  canConfirm: false,
  askedAt: 0,
  isOver: false,
});

/** Why a take has given no answer. "unheard" means that it was silent, or got lost. */
export type Miss = 'unclear' | 'unheard';

export function missIn(answer: SpokenAnswer): Miss | undefined {
  const { responseTime, take, words, isUnclear, isOver } = answer;
  if (responseTime === undefined || take !== 'none' || words || isOver) return undefined;
  return isUnclear ? 'unclear' : 'unheard';
}

function afterSound(answer: SpokenAnswer, now: number): SpokenAnswer {
  const { sound, hasQuestionAudio } = answer;
  if (sound === 'intro' && hasQuestionAudio) return { ...answer, sound: 'question' };
  return { ...answer, sound: 'none', askedAt: sound === 'question' ? now : answer.askedAt };
}

export function spokenAnswer(answer: SpokenAnswer, event: AnswerEvent): SpokenAnswer {
  const { take, askedAt, responseTime } = answer;
  const isLate = answer.isOver || take === 'recording';
  switch (event.type) {
    case 'show':
      return { ...answer, askedAt: event.now };
    case 'endSound':
      return afterSound(answer, event.now);
    case 'speak':
      return {
        ...answer,
        sound: 'none',
        take: 'recording',
        words: '',
        isUnclear: false,
        recording: undefined,
        responseTime: responseTime ?? event.now - askedAt,
        isOver: false,
        due: undefined,
      };
    case 'stop': {
      if (take !== 'recording') return answer;
      const due = { event: { type: 'recognise', isOn: false }, after: SENT_WITHIN } as const;
      return { ...answer, take: 'recognising', due };
    }
    case 'recognise':
      if (isLate) return answer;
      return { ...answer, take: event.isOn ? 'recognising' : 'none', due: undefined };
    case 'hear': {
      const words = event.text?.toLowerCase().trim();
      if (isLate || !words) return answer;
      return words === UNCLEAR
        ? { ...answer, isUnclear: true }
        : { ...answer, words, canConfirm: true };
    }
    case 'keep': {
      const { url } = event;
      if (isLate || !url || url === NOWHERE) return answer;
      return { ...answer, recording: url, sound: 'replay' };
    }
    case 'leave':
      return { ...answer, sound: 'none', take: 'none', isOver: true, due: undefined };
  }
}
