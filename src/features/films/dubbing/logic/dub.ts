import { SPEED } from '#/constants/media';
import type { DueEvent } from '#/hooks/due-event';
import type { SpeechCheckResult } from '#/media/speech/types';

import { linesOf, windowOf, type DubbedLine } from './lines';

/**
 * A take, from the press on the microphone until its score. Meanwhile, the learner can't change the line or
 * the speed.
 */
export interface Take {
  place: number;
  timeMultiply: number;
  step: 'opening' | 'recording' | 'checking';
}

/** The state of a dub, which the learner makes line by line. */
export interface Dub {
  /** The lines, in the order of the film. */
  lines: readonly DubbedLine[];
  /** The index of the card in the middle. The card after the last line ends the dub. */
  place: number;
  /** How fast the film plays: 1 or 0.75. */
  rate: number;
  take?: Take;
  /** Ends the recording when its time is up. */
  due?: DueEvent<DubEvent>;
  /**
   * The index of the line that was scored last. An arrow leads from it to the next card. Absent again once
   * the learner has moved on.
   */
  scored?: number;
  /** Whether the last take has failed. The learner is then asked to try again. */
  hasFailed: boolean;
}

export type DubEvent =
  /** Another card has moved into the middle. */
  | { type: 'settle'; place: number }
  | { type: 'changeRate' }
  | { type: 'record' }
  /** The microphone is open. The recording time starts now. */
  | { type: 'open' }
  | { type: 'endWindow' }
  | { type: 'score'; reply: SpeechCheckResult }
  | { type: 'fail' }
  /**
   * The daily quota of speech checks is used up. With `losesColours`, the line's words lose the colours of
   * their last scores.
   */
  | { type: 'refuse'; losesColours: boolean }
  /** The take isn't needed any more, for example because the learner has left the screen. */
  | { type: 'drop' };

export const startDub = (scripts?: Parameters<typeof linesOf>[0]): Dub => ({
  lines: linesOf(scripts),
  place: 0,
  rate: SPEED.speed100,
  hasFailed: false,
});

const withLine = (dub: Dub, place: number, news: Partial<DubbedLine>): Dub => ({
  ...dub,
  lines: dub.lines.map((line, at) => (at === place ? { ...line, ...news } : line)),
});

const endTake = (dub: Dub): Dub => ({ ...dub, take: undefined, due: undefined });

export function dubbing(dub: Dub, event: DubEvent): Dub {
  const { take, place, lines, rate, scored } = dub;
  const line = lines[take?.place ?? place];

  switch (event.type) {
    case 'settle':
      // During a take, its card stays in the middle.
      if (take) return dub;
      return {
        ...dub,
        place: event.place,
        hasFailed: false,
        scored: scored !== undefined && event.place > scored ? undefined : scored,
      };
    case 'changeRate':
      if (take) return dub;
      return { ...dub, rate: rate === SPEED.speed75 ? SPEED.speed100 : SPEED.speed75 };
    case 'record':
      if (take || !line) return dub;
      return { ...dub, hasFailed: false, take: { place, timeMultiply: 1 / rate, step: 'opening' } };
    case 'open':
      if (take?.step !== 'opening' || !line) return dub;
      return {
        ...dub,
        take: { ...take, step: 'recording' },
        due: { event: { type: 'endWindow' }, after: windowOf(line, take.timeMultiply) },
      };
    case 'endWindow':
      if (take?.step !== 'recording') return dub;
      return { ...dub, take: { ...take, step: 'checking' }, due: undefined };
    case 'score': {
      if (!take) return dub;
      const { result, audio_url: audio, total_score: score } = event.reply;
      const { timeMultiply } = take;
      const next = withLine(dub, take.place, { result, audio, score, timeMultiply });
      return { ...endTake(next), scored: take.place };
    }
    case 'fail':
      return { ...endTake(dub), hasFailed: true };
    case 'refuse':
      if (!take || !event.losesColours) return endTake(dub);
      return endTake(withLine(dub, take.place, { result: undefined }));
    case 'drop':
      return endTake(dub);
  }
}
