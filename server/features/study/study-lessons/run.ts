import type { Learner } from '../../../core/learner';
import { nextTurn } from '../../../core/turns';
import { expectToHear } from '../../../speech/expected';
import type { StudyStep } from './course/types';

/** One go at a part of a lesson. It may take several visits. */
interface Go {
  turn: number;
  /** So many steps are behind the learner. */
  done: number;
  /** Whether they were right at once, by the steps' ids. */
  firstTries?: Record<number, boolean>;
}

/** The latest one. The app never says which step it shows: its requests give it away. */
interface Run extends Go {
  /** In playing order. */
  steps: (Pick<StudyStep, 'expected' | 'ifUnclear' | 'enough'> & { id: number })[];
  /** Of the step that the learner is at, which may be a talk that they have once more. */
  place: number;
}

declare module '../../../core/learner' {
  interface Learner {
    studyRun?: Run;
    /** Those that were left in the middle for another one, by their first step's id. */
    leftRuns?: Record<number, Go>;
  }
}

/**
 * Listens for the first step from here on that is spoken: so it does no harm when the saves of the
 * steps on the way to it are late or lost.
 */
function standAt(learner: Learner, run: Run, place: number) {
  run.place = place;
  const spoken = run.steps.slice(place).find(({ expected }) => expected);
  expectToHear(learner, spoken?.expected ?? [], spoken?.ifUnclear, spoken?.enough);
}

/** In a `learners.json` from earlier a run has only its place. */
const doneIn = ({ done, place }: Run) => done ?? place;

function leaveRun(learner: Learner) {
  if (!learner.studyRun) return;
  const { turn, firstTries, steps } = learner.studyRun;
  const done = doneIn(learner.studyRun);
  if (!done || done >= steps.length) return;
  (learner.leftRuns ??= {})[steps[0]!.id] = { turn, done, firstTries };
}

/** For a part that has come to its end apart from the run: by its talk alone, or by a late save. */
export const forgetLeftRun = ({ leftRuns }: Learner, steps: StudyStep[]) =>
  delete leftRuns?.[steps[0]!.lesson_detail_id];

/** Begins a part, or goes on with it where it was left. */
export function beginRun(learner: Learner, steps: StudyStep[]): Go {
  leaveRun(learner);
  const left = learner.leftRuns?.[steps[0]!.lesson_detail_id];
  forgetLeftRun(learner, steps);
  // The lesson may have become shorter since.
  const go = left && left.done < steps.length ? left : { turn: nextTurn(learner), done: 0 };
  const run = {
    ...go,
    steps: steps.map(({ lesson_detail_id: id, expected, ifUnclear, enough }) => ({
      id,
      expected,
      ifUnclear,
      enough,
    })),
    place: go.done,
  };
  learner.studyRun = run;
  standAt(learner, run, go.done);
  return go;
}

/** What a save says of its step. */
export interface StepInRun {
  id: number;
  turn: number;
}

/** Nothing for a step of an earlier run, whose save may come long after the learner has left it. */
function findInRun({ studyRun: run }: Learner, { id, turn }: StepInRun) {
  const place = run?.turn === turn ? run.steps.findIndex((step) => step.id === id) : -1;
  return run && place >= 0 ? { run, place } : undefined;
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
  const { run, place } = found;
  if (isRightAtOnce !== undefined) (run.firstTries ??= {})[saved.id] ??= isRightAtOnce;
  run.done = Math.max(doneIn(run), place + 1);
  if (place >= run.place) standAt(learner, run, place + 1);
}

/**
 * A talk is the one step that can be begun anew after its save, or with no lesson around it. Gives
 * the turn that it belongs to.
 */
export function returnToStep(learner: Learner, step: StudyStep) {
  const saved = { id: step.lesson_detail_id, turn: learner.studyRun?.turn ?? 0 };
  const found = findInRun(learner, saved);
  if (!found) return beginRun(learner, [step]).turn;
  standAt(learner, found.run, found.place);
  return saved.turn;
}

/** The most right first tries in a row. Steps that have no right or wrong don't break a row. */
export function longestRow({ studyRun }: Learner, turn: number) {
  const { steps = [], firstTries = {} } = studyRun?.turn === turn ? studyRun : {};
  let [row, longest] = [0, 0];
  for (const { id } of steps) {
    if (id in firstTries) row = firstTries[id] ? row + 1 : 0;
    longest = Math.max(longest, row);
  }
  return longest;
}
