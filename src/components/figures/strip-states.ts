import type { FigurePart, PartState } from './figure-file';

/** Milliseconds for a picture that has no time of its own. */
const MS = 100;

const timesOf = ({ pictures, ms = MS }: PartState) =>
  pictures.map((_, index) => (typeof ms === 'number' ? ms : (ms[index] ?? MS)));

/** Milliseconds until all its pictures have been shown. */
export const timeOf = (state: PartState) => timesOf(state).reduce((sum, ms) => sum + ms, 0);

/** What a part shows while no trigger has changed it. */
export const newestState = (
  { states }: FigurePart,
  inputs: Record<string, boolean | number> = {},
) =>
  states.find(
    ({ on, when = {} }) =>
      !on && Object.entries(when).every(([input, value]) => inputs[input] === value),
  );

export const rowsOf = ({ length, columns }: FigurePart) => Math.ceil(length / columns);

/** Moves a sheet so that this picture of it shows. */
export function turnedTo(picture: number, part: FigurePart) {
  const column = picture % part.columns;
  const row = Math.floor(picture / part.columns);
  return {
    transform: [
      { translateX: `${(-100 * column) / part.columns}%` as const },
      { translateY: `${(-100 * row) / rowsOf(part)}%` as const },
    ],
  };
}

/**
 * Keyframes that show the pictures of a state one after the other. Animations begin anew only with other
 * keyframes, so every second round of the same state has an idle one more.
 */
export function keyframesOf(
  state: PartState,
  part: FigurePart,
  round = 0,
): Record<string, ReturnType<typeof turnedTo>> {
  const total = timeOf(state);
  let passed = 0;
  const frames = timesOf(state).map((ms, index) => {
    const at = `${((passed / total) * 100).toFixed(3)}%`;
    passed += ms;
    return [at, turnedTo(state.pictures[index]!, part)] as const;
  });
  const last = frames.at(-1)![1];
  return Object.fromEntries([...frames, ...(round % 2 ? [['99.999%', last]] : []), ['100%', last]]);
}
