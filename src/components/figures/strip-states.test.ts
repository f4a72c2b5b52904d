/*
 * Checks the pure calculations behind strip figures: keyframes, fitting and the choice of player
 * by address. Nothing is rendered or loaded here.
 */
import type { FigurePart, PartState } from './figure-file';
import { fitInto } from './fit';
import { isDrawnInStrips } from './load-figure';
import { keyframesOf } from './strip-states';

/**
 * Five pictures in three columns make two rows, the second one not full.
 */
const part: FigurePart = {
  strip: 'cat.webp',
  length: 5,
  columns: 3,
  x: 0,
  y: 0,
  width: 10,
  height: 10,
  states: [],
};

/** When each picture begins, and how far the sheet is moved to show it. */
const stepsOf = (state: PartState, round?: number) =>
  Object.entries(keyframesOf(state, part, round)).map(([at, { transform }]) => [
    at,
    ...transform.flatMap((move) => Object.values(move)),
  ]);

// Picture 4 is in column 1 of row 1, hence -100/3% across and -50% down. It begins after 100 of
// 400 ms, at 25%.
it('shows pictures from several rows, each for its own time', () => {
  expect(stepsOf({ pictures: [0, 4], ms: [100, 300] })).toEqual([
    ['0.000%', '0%', '0%'],
    ['25.000%', `${-100 / 3}%`, '-50%'],
    ['100%', `${-100 / 3}%`, '-50%'],
  ]);
});

// Only odd rounds get the extra keyframe at 99.999%, so rounds 1 and 2 differ.
it('changes the keyframes at each new tap, so that the animation starts again', () => {
  const tap = { on: 'tap', pictures: [1, 2] };
  expect(stepsOf(tap, 2)).not.toEqual(stepsOf(tap, 1));
});

// The scales are 2 across and 4 down. `contain` takes 2, which leaves 100 of the height to share
// out, while `cover` takes 4 and overlaps by 50 on each side.
it.each([
  [{}, { scaleX: 2, scaleY: 2, left: 0, top: 50 }],
  [{ alignment: 'bottomCenter' }, { scaleX: 2, scaleY: 2, left: 0, top: 100 }],
  [
    { fit: 'cover', alignment: 'topCenter' },
    { scaleX: 4, scaleY: 4, left: -50, top: 0 },
  ],
  [{ fit: 'cover' }, { scaleX: 4, scaleY: 4, left: -50, top: 0 }],
  [{ fit: 'fill' }, { scaleX: 2, scaleY: 4, left: 0, top: 0 }],
] as const)('fits 50 x 50 into 100 x 200 with %j', (fit, place) => {
  expect(fitInto({ width: 50, height: 50 }, { width: 100, height: 200 }, fit)).toEqual(place);
});

// Only the path counts, so an ending inside the query changes nothing.
it.each([
  ['https://a.vn/cat.json', true],
  ['https://a.vn/cat.json?token=b.riv', true],
  ['https://a.vn/o/cat.riv?alt=media&token=1', false],
  ['https://a.vn/figure', false],
])('recognises whether the figure at %s is drawn in strips: %s', (url, isOurs) =>
  expect(isDrawnInStrips(url)).toBe(isOurs),
);
