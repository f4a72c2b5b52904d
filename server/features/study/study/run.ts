import type { Learner } from '../../../core/learner';
import { nextTurn } from '../../../core/turns';
import { expectToHear } from '../../../speech/expected';
import type { StudyStep } from './course/types';

/** One go at a part of a lesson. The app never says which step it shows: its requests give it away. */
interface Run {
  turn: number;
  /** In playing order. */
  steps: (Pick<StudyStep, 'expected' | 'isOpen' | 'enough'> & {
    id: number;
    isRightAtOnce?: boolean;
  })[];
  /** Of the step that the learner has come to. */
  place: number;
}

declare module '../../../core/learner' {
  interface Learner {
    studyRun?: Run;
  }
}

/**
 * Listens for the first step from here on that is spoken: so it does no harm when the saves of the
 * steps on the way to it are late or lost.
 */
function standAt(learner: Learner, run: Run, place: number) {
  run.place = place;
  const spoken = run.steps.slice(place).find(({ expected }) => expected);
  expectToHear(learner, spoken?.expected ?? [], spoken?.isOpen, spoken?.enough);
}

/** Gives the run's turn. */
export function beginRun(learner: Learner, steps: StudyStep[]) {
  const run = {
    turn: nextTurn(learner),
    steps: steps.map(({ lesson_detail_id: id, expected, isOpen, enough }) => ({
      id,
      expected,
      isOpen,
      enough,
    })),
    place: 0,
  };
  learner.studyRun = run;
  standAt(learner, run, 0);
  return run.turn;
}

/** What a save says of its step. */
export interface StepInRun {
  id: number;
  turn: number;
}

/** Nothing for a step of an earlier run, whose save may come long after the learner has left it. */
function findInRun({ studyRun: run }: Learner, { id, turn }: StepInRun) {
  const place = run?.turn === turn ? run.steps.findIndex((step) => step.id === id) : -1;
  return run && place >= 0 ? { run, place, step: run.steps[place]! } : undefined;
}

/** A take in a step tells that the learner is there, even where the save before it was lost. */
export function reachStep(learner: Learner, saved: StepInRun) {
  const found = findInRun(learner, saved);
  if (found && found.place > found.run.place) standAt(learner, found.run, found.place);
}

/** Saves may come twice and out of order; none leads back. */
export function passStep(learner: Learner, saved: StepInRun, isRightAtOnce?: boolean) {
  const found = findInRun(learner, saved);
  if (!found) return;
  const { run, place, step } = found;
  step.isRightAtOnce ??= isRightAtOnce;
  if (place >= run.place) standAt(learner, run, place + 1);
}

/**
 * A talk is the one step that can be begun anew after its save, or with no lesson around it. Gives
 * the turn that it belongs to.
 */
export function returnToStep(learner: Learner, step: StudyStep) {
  const saved = { id: step.lesson_detail_id, turn: learner.studyRun?.turn ?? 0 };
  const found = findInRun(learner, saved);
  if (!found) return beginRun(learner, [step]);
  standAt(learner, found.run, found.place);
  return saved.turn;
}

/** The most right first tries in a row. Steps that have no right or wrong don't break a row. */
export function longestRow({ studyRun }: Learner, turn: number) {
  let [row, longest] = [0, 0];
  for (const { isRightAtOnce } of studyRun?.turn === turn ? studyRun.steps : []) {
    if (isRightAtOnce !== undefined) row = isRightAtOnce ? row + 1 : 0;
    longest = Math.max(longest, row);
  }
  return longest;
}
