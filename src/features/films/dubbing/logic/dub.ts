import { SPEED } from '#/constants/media';
import type { DueEvent } from '#/hooks/due-event';
import type { SpeechCheckResult } from '#/media/speech/types';

import { linesOf, windowOf, type DubbedLine } from './lines';

/** A take on its way to its score. Line and speed are those of its start, whatever is chosen since. */
export interface Take {
  place: number;
  timeMultiply: number;
  step: 'opening' | 'recording' | 'checking';
}

/** A film that is dubbed line by line. */
export interface Dub {
  /** In the order of the film. */
  lines: readonly DubbedLine[];
  /** The card in the middle, from 0. After the lines comes the one that closes the dub. */
  place: number;
  /** How fast the film runs. */
  rate: number;
  take?: Take;
  /** The end of the take's window. */
  due?: DueEvent<DubEvent>;
  /** The line that was scored last, for as long as a press leads from it to the next card. */
  scored?: number;
  /** The last take brought no score, and the learner may try again. */
  hasFailed: boolean;
}

export type DubEvent =
  /** A card has come into the middle. */
  | { type: 'settle'; place: number }
  | { type: 'changeRate' }
  | { type: 'record' }
  /** The microphone is open: the window begins. */
  | { type: 'open' }
  | { type: 'endWindow' }
  | { type: 'score'; reply: SpeechCheckResult }
  | { type: 'fail' }
  /** The day's checks are used up. */
  | { type: 'refuse'; losesColours: boolean }
  /** Nobody waits for the take any more. */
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
      // A take belongs to the card in the middle.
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
