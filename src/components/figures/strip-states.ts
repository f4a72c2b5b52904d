import type { FigurePart, PartState } from './figure-file';

/** How long a picture shows by default, in milliseconds. */
const MS = 100;

const timesOf = ({ pictures, ms = MS }: PartState) =>
  pictures.map((_, index) => (typeof ms === 'number' ? ms : (ms[index] ?? MS)));

/** How long a state takes to show all its pictures, in milliseconds. */
export const timeOf = (state: PartState) => timesOf(state).reduce((sum, ms) => sum + ms, 0);

/** The state of a part while no trigger overrides it: the first one whose conditions the inputs meet. */
export const newestState = (
  { states }: FigurePart,
  inputs: Record<string, boolean | number> = {},
) =>
  states.find(
    ({ on, when = {} }) =>
      !on && Object.entries(when).every(([input, value]) => inputs[input] === value),
  );

export const rowsOf = ({ length, columns }: FigurePart) => Math.ceil(length / columns);

/** The style that moves a sheet so that the given picture shows. */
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
 * Keyframes that show the pictures of a state one after another. An animation only starts again if its
 * keyframes change. So every second time that a trigger starts the state, there is an extra keyframe, which
 * changes nothing that the learner can see.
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
