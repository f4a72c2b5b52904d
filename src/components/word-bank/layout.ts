import type { SharedValue } from 'react-native-reanimated';

/** Where one item of the bank is. The answer can change without the script thread. */
export interface Offset {
  /** -1 in the bank, otherwise its position in the answer. The answer has no gaps. */
  order: SharedValue<number>;
  /** Its place in the answer area. */
  x: SharedValue<number>;
  y: SharedValue<number>;
  /** With its margins. */
  width: number;
  /** Its place in the bank. */
  originalX: number;
  originalY: number;
}

type Offsets = readonly Offset[];

/** The answer, from its first word to its last. */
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

/** The position of a word that joins the answer at its end. */
export function lastOrder(offsets: Offsets) {
  'worklet';
  return placed(offsets).length;
}

/** Takes a word out of the answer, and closes the gap. */
export function remove(offsets: Offsets, index: number) {
  'worklet';
  offsets[index]!.order.value = -1;
  renumber(placed(offsets));
}

/** Puts a word at a position of the answer, wherever it was before. */
export function insert(offsets: Offsets, index: number, position: number) {
  'worklet';
  const word = offsets[index]!;
  const others = placed(offsets).filter((other) => other !== word);
  renumber([...others.slice(0, position), word, ...others.slice(position)]);
}

/** A row that was full in the bank is full here too, whatever its parts of a point add up to. */
const ROUNDING = 0.5;

/** Sets words one after the other, and a new row where the next one doesn't fit. */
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

/** Gives every placed word its place in the answer area. */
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
 * The position for a word that is held over the answer: behind the words whose middle it has
 * passed. It is read from the rows without that word, so that making room doesn't change it.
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
