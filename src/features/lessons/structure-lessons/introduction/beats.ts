import type { DueEvent } from '#/hooks/due-event';

import type { IntroductionData } from '../step';

/**
 * An introduction advances in beats, and shows one more element at each. `BEAT` is the time between two
 * beats that follow each other without a tap, in milliseconds. It is enough to read a short line.
 */
const BEAT = 1000;

/** The beat at which each element enters. Before the first beat, only the clip is shown. */
export function cuesOf(data: IntroductionData = {}) {
  const firstPicture = data.text_1_screen_1?.length ?? 0;
  const secondLines = firstPicture + 1;
  const secondPicture = secondLines + (data.text_2_screen_1?.length ?? 0);
  const lead = secondPicture + 1;
  return {
    firstLines: 0,
    firstPicture,
    secondLines,
    secondPicture,
    lead,
    structure: lead + 1,
    examplesLead: lead + 2,
    firstExample: lead + 3,
    secondExample: lead + 4,
    closing: lead + 5,
    end: lead + 6,
  };
}

export type Cues = ReturnType<typeof cuesOf>;

/** The props of the introduction's two pages. */
export interface PageProps {
  data: IntroductionData;
  cues: Cues;
  beat: number;
}

export type BeatEvent = 'forward' | 'back' | 'tick';

export interface Beats {
  beat: number;
  /**
   * Set while the beats advance by themselves: the last beat of the run, and the tick that brings the next
   * one.
   */
  run?: { target: number; due: DueEvent<BeatEvent> };
}

export const CLIP_ALONE: Beats = { beat: -1 };

/** Advances by one beat now, then by one each second until `target`. */
function runTo(target: number, from: number): Beats {
  const beat = from + 1;
  return beat < target ? { beat, run: { target, due: { event: 'tick', after: BEAT } } } : { beat };
}

function forward({ beat }: Beats, cues: Cues): Beats {
  if (beat < cues.firstPicture) return runTo(cues.firstPicture, beat);
  if (beat < cues.secondPicture) return runTo(cues.secondPicture, beat);
  if (beat === cues.secondPicture) return runTo(cues.structure, beat);
  if (beat === cues.structure) return runTo(cues.firstExample, beat);
  if (beat === cues.secondExample) return runTo(cues.end, beat);
  // Any other tap leads just one beat further: to the second example, or to the end of the current run,
  // because the runs of the second page are only two beats long.
  return { beat: Math.min(beat + 1, cues.end) };
}

function back({ beat }: Beats, cues: Cues): Beats {
  const checkpoints = [cues.secondExample, cues.structure, cues.secondPicture, cues.firstPicture];
  return { beat: checkpoints.find((checkpoint) => checkpoint < beat) ?? beat };
}

export function nextBeats(beats: Beats, event: BeatEvent, cues: Cues): Beats {
  if (event === 'forward') return forward(beats, cues);
  if (event === 'back') return back(beats, cues);
  return beats.run ? runTo(beats.run.target, beats.beat) : beats;
}
