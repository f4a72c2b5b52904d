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

/** Keyframes that move a row of pictures on, each so wide, and hold it at each of them. */
export function stepsThrough(state: PartState, width: number) {
  const total = timeOf(state);
  let passed = 0;
  const stops = timesOf(state).map((ms, index) => {
    const stop = { transform: [{ translateX: -state.pictures[index]! * width }] };
    const at = `${((passed / total) * 100).toFixed(3)}%`;
    passed += ms;
    return [at, stop] as const;
  });
  return Object.fromEntries([...stops, ['100%', stops.at(-1)![1]]]);
}
