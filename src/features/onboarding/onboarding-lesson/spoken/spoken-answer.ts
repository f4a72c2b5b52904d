import type { DueEvent } from '#/hooks/due-event';

/** A question that is read out, and the learner's takes at answering it. */
export interface SpokenAnswer {
  hasQuestionAudio: boolean;
  /** One voice at a time. A recording cuts off all that was to come. */
  sound: 'intro' | 'question' | 'replay' | 'none';
  take: 'none' | 'recording' | 'recognising';
  /** Of the latest take, in lower case; empty until it has been understood. */
  words: string;
  /** Words were heard in it, but not understood. */
  isUnclear: boolean;
  /** The same take, to be heard again. */
  recording?: string;
  /** Once a take has been understood, the learner can go on with whatever there is. */
  canConfirm: boolean;
  /** When the question had been put, by the clock. */
  askedAt: number;
  /** Milliseconds from then to the first take. */
  responseTime?: number;
  /** The learner has gone on: whatever still comes is too late. */
  isOver: boolean;
  due?: DueEvent<AnswerEvent>;
}

export type AnswerEvent =
  | { type: 'show' | 'endSound' | 'speak'; now: number }
  /** The recording has ended, or could not begin. */
  | { type: 'stop' }
  /** Whether the recogniser is at work. */
  | { type: 'recognise'; isOn: boolean }
  | { type: 'hear'; text?: string | null }
  | { type: 'keep'; url?: string | null }
  | { type: 'leave' };

/** What has been said is on its way to the recogniser by then (ms). */
const SENT_WITHIN = 100;

/** What the server sends for words that it hasn't understood. It is no answer. */
const UNCLEAR = '…';

/** The address of a recording that has not arrived. */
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

/** Why a take has come to nothing. One that nobody has heard was silent, or has got lost. */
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
