import type { SharedValue } from 'react-native-reanimated';

/**
 * The position of one item of a word bank: a word, or the remove key. The UI thread can change it without
 * waiting for the JavaScript thread.
 */
export interface Offset {
  /** The item's position in the answer, counted from 0 and without gaps, or -1 while it is in the bank. */
  order: SharedValue<number>;
  /** The item's place in the answer area. */
  x: SharedValue<number>;
  y: SharedValue<number>;
  /** The item's width, including its margins. */
  width: number;
  /** The item's place in the bank. */
  originalX: number;
  originalY: number;
}

type Offsets = readonly Offset[];

/** The words of the answer, from first to last. */
function placed(offsets: Offsets) {
  'worklet';
  return offsets
    .filter(({ order }) => order.value >= 0)
    .sort((a, b) => a.order.value - b.order.value);
}

function renumber(answer: Offsets) {
  'worklet';
  answer.forEach(({ order }, position) => {
    order.value = position;
  });
}

/** The position for a word that is added at the end of the answer. */
export function lastOrder(offsets: Offsets) {
  'worklet';
  return placed(offsets).length;
}

/** Removes a word from the answer, and closes the gap. */
export function remove(offsets: Offsets, index: number) {
  'worklet';
  offsets[index]!.order.value = -1;
  renumber(placed(offsets));
}

/** Moves a word to a position in the answer, from the bank or from another position. */
export function insert(offsets: Offsets, index: number, position: number) {
  'worklet';
  const word = offsets[index]!;
  const others = placed(offsets).filter((other) => other !== word);
  renumber([...others.slice(0, position), word, ...others.slice(position)]);
}

/**
 * A tolerance for rounded widths, so that a row that was full in the bank also fits into the answer area.
 */
const ROUNDING = 0.5;

/** Places words one after another, and starts a new row when the next one doesn't fit. */
function flow(answer: Offsets, containerWidth: number) {
  'worklet';
  let x = 0;
  let row = 0;
  return answer.map(({ width }) => {
    if (x > 0 && x + width > containerWidth + ROUNDING) {
      x = 0;
      row += 1;
    }
    const place = { x, row };
    x += width;
    return place;
  });
}

/** Sets the place of each word of the answer in the answer area. */
export function calculateLayout(
  offsets: Offsets,
  containerWidth: number,
  wordHeight: number,
  lineGap: number,
  rtl = false,
) {
  'worklet';
  const answer = placed(offsets);
  flow(answer, containerWidth).forEach(({ x, row }, position) => {
    const word = answer[position]!;
    word.x.value = rtl ? containerWidth - x - word.width : x;
    word.y.value = row * (wordHeight + lineGap);
  });
}

/**
 * Returns the position in the answer at which a dragged word belongs: after all words whose middle it has
 * passed. The rows are calculated without the dragged word, so the room that is made for it doesn't change
 * the result.
 */
export function positionAt(
  offsets: Offsets,
  index: number,
  middle: { x: number; row: number },
  containerWidth: number,
) {
  'worklet';
  const others = placed(offsets).filter((other) => other !== offsets[index]);
  return flow(others, containerWidth).filter(
    ({ x, row }, position) =>
      row < middle.row || (row === middle.row && x + others[position]!.width / 2 < middle.x),
  ).length;
}
