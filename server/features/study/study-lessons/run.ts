import type { Learner } from '../../../core/learner';
import { nextTurn } from '../../../core/turns';
import { expectToHear } from '../../../speech/expected';
import type { StudyStep } from './course/types';

/**
 * What the server keeps of an unfinished run that the learner has left, so that they can continue it later.
 */
interface Go {
  turn: number;
  /** How many steps are done. */
  done: number;
  /** Whether the learner's first try at a step was right, by the step's id. */
  firstTries?: Record<number, boolean>;
}

/** The latest run. The app never says which step it shows, so the server infers that from other requests. */
interface Run extends Go {
  /** The run's steps, in playing order. */
  steps: (Pick<StudyStep, 'expected' | 'ifUnclear' | 'enough'> & { id: number })[];
  /** The index of the step that the learner is at. It is lower than `done` while they repeat a talk. */
  place: number;
}

declare module '../../../core/learner' {
  interface Learner {
    studyRun?: Run;
    /** Unfinished runs that the learner has left to begin another one, by the id of the run's first step. */
    leftRuns?: Record<number, Go>;
  }
}

/**
 * Notes which step the learner is at. Speech-to-text then expects the sentences of this step or, if it is
 * silent, of the next spoken one. So it doesn't matter if the saves of silent steps are late or lost.
 */
function standAt(learner: Learner, run: Run, place: number) {
  run.place = place;
  const spoken = run.steps.slice(place).find(({ expected }) => expected);
  expectToHear(learner, spoken?.expected ?? [], spoken?.ifUnclear, spoken?.enough);
}

/** How many steps of the run are done. In an older `learners.json`, a run has only its `place`. */
const doneIn = ({ done, place }: Run) => done ?? place;

function leaveRun(learner: Learner) {
  if (!learner.studyRun) return;
  const { turn, firstTries, steps } = learner.studyRun;
  const done = doneIn(learner.studyRun);
  if (!done || done >= steps.length) return;
  (learner.leftRuns ??= {})[steps[0]!.id] = { turn, done, firstTries };
}

/**
 * Forgets the unfinished run of a part, so that the part starts from the beginning next time. The learner
 * may have finished the part without continuing that run, by playing only its talk.
 */
export const forgetLeftRun = ({ leftRuns }: Learner, steps: StudyStep[]) =>
  delete leftRuns?.[steps[0]!.lesson_detail_id];

/** Begins a part of a lesson, or continues it where the learner left it. */
export function beginRun(learner: Learner, steps: StudyStep[]): Go {
  leaveRun(learner);
  const left = learner.leftRuns?.[steps[0]!.lesson_detail_id];
  forgetLeftRun(learner, steps);
  // The lesson may have fewer steps now than when the learner left it.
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

/** The id of a saved step, and the number of the run in which it was played. */
export interface StepInRun {
  id: number;
  turn: number;
}

/**
 * Finds a step in the latest run. Returns undefined for a step of an earlier run, whose save may arrive long
 * after the learner has left it.
 */
function findInRun({ studyRun: run }: Learner, { id, turn }: StepInRun) {
  const place = run?.turn === turn ? run.steps.findIndex((step) => step.id === id) : -1;
  return run && place >= 0 ? { run, place } : undefined;
}

/**
 * Called with a step in which the learner has given an answer. They must have reached it, even if the save
 * of the step before was lost.
 */
export function reachStep(learner: Learner, saved: StepInRun) {
  const found = findInRun(learner, saved);
  if (found && found.place > found.run.place) standAt(learner, found.run, found.place);
}

/** Marks a step as done. Saves can arrive twice and out of order, but never move the learner back. */
export function passStep(learner: Learner, saved: StepInRun, isRightAtOnce?: boolean) {
  const found = findInRun(learner, saved);
  if (!found) return;
  const { run, place } = found;
  if (isRightAtOnce !== undefined) (run.firstTries ??= {})[saved.id] ??= isRightAtOnce;
  run.done = Math.max(doneIn(run), place + 1);
  if (place >= run.place) standAt(learner, run, place + 1);
}

/**
 * Called when a talk begins, and returns the number of the run that the talk belongs to. A talk can be
 * repeated after it was saved, which moves the learner back to it. If it is begun outside of a lesson, it
 * gets a run of its own.
 */
export function returnToStep(learner: Learner, step: StudyStep) {
  const saved = { id: step.lesson_detail_id, turn: learner.studyRun?.turn ?? 0 };
  const found = findInRun(learner, saved);
  if (!found) return beginRun(learner, [step]).turn;
  standAt(learner, found.run, found.place);
  return saved.turn;
}

/** The longest streak of right first tries in a run. Steps without right or wrong answers don't break it. */
export function longestRow({ studyRun }: Learner, turn: number) {
  const { steps = [], firstTries = {} } = studyRun?.turn === turn ? studyRun : {};
  let [row, longest] = [0, 0];
  for (const { id } of steps) {
    if (id in firstTries) row = firstTries[id] ? row + 1 : 0;
    longest = Math.max(longest, row);
  }
  return longest;
}
