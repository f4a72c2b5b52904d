import { StyleSheet } from 'react-native';
import type { ReactTestRendererJSON } from 'react-test-renderer';
import {
  Edge,
  Errata,
  loadYoga,
  MeasureMode,
  type Config,
  type Node,
  type Yoga,
} from 'yoga-layout/load';

import { applyStyle, plainStyle, scaleStyle, type PlainStyle } from './engine-style';

// For tests: lays out screens as phones do. Their layout engine differs from the browser's.

type Drawn = ReactTestRendererJSON;

interface Box {
  view: Drawn;
  style: PlainStyle;
  node: Node;
  inner: Box[];
}

const textOf = (view: Drawn | string): string =>
  typeof view === 'string' ? view : (view.children ?? []).map(textOf).join('');

/** The approximate width of a letter and height of a line, as fractions of the font size. */
const LETTER = 0.52;
const LINE = 1.27;
/** The engine rounds a text's width, which mustn't wrap the text. */
const ROUNDING = 0.01;

function textSize(view: Drawn, style: PlainStyle, room: number, letter = LETTER) {
  const fontSize = Number(style.fontSize ?? 14);
  const letterWidth = fontSize * letter;
  let lines = 0;
  let width = 0;
  for (const paragraph of textOf(view).split('\n')) {
    lines += 1;
    let end = -letterWidth;
    for (const word of paragraph.split(' ')) {
      const isNext = end <= 0 || end + (word.length + 1) * letterWidth <= room + ROUNDING;
      if (!isNext) lines += 1;
      end = (isNext ? end + letterWidth : 0) + word.length * letterWidth;
      width = Math.max(width, end);
    }
  }
  const shown = Math.min(lines, view.props.numberOfLines || lines);
  return {
    width: Math.min(width, room),
    height: shown * Number(style.lineHeight ?? fontSize * LINE),
  };
}

/** The styles that React Native's scroll views add. The scroll view's mock in tests doesn't add them. */
function scrollStyles({ type, props }: Drawn): { outer?: PlainStyle; content?: PlainStyle } {
  if (type !== 'RCTScrollView') return {};
  const flexDirection = props.horizontal ? 'row' : 'column';
  return {
    outer: { flexGrow: 1, flexShrink: 1, flexDirection, overflow: 'scroll' },
    content: { flexDirection, ...plainStyle(props.contentContainerStyle) },
  };
}

/** The views inside a view. Texts and drawings have none, because they are laid out as a whole. */
const viewsIn = ({ type, children }: Drawn) =>
  ['Text', 'RNSVGSvgView'].includes(type)
    ? []
    : (children ?? []).filter((child) => typeof child !== 'string');

/** Puts a wrapper around each sticky view, and moves the view's style there, as React Native does. */
const wrapSticky = (content: Drawn, places: readonly number[]): Drawn => ({
  ...content,
  children: viewsIn(content).map((view, place) => {
    if (!places.includes(place)) return view;
    const { style, ...props } = view.props;
    const filling = { ...view, props: { ...props, style: { flex: 1 } } };
    return { type: 'View', props: { style }, children: [filling] };
  }),
});

interface Engine {
  yoga: Yoga;
  config: Config;
  /** The factor by which all lengths grow. */
  scale: number;
}

function build(engine: Engine, view: Drawn, given?: PlainStyle): Box {
  const { yoga, config, scale } = engine;
  const { outer, content } = scrollStyles(view);
  const moved = plainStyle(view.props.jestAnimatedStyle?.value);
  const style = scaleStyle(
    { ...outer, ...plainStyle(view.props.style), ...moved, ...given },
    scale,
  );
  const node = yoga.Node.createWithConfig(config);
  applyStyle(yoga, node, style);
  if (view.type === 'Text') {
    node.setMeasureFunc((width, widthMode, height, heightMode) => {
      const size = textSize(view, style, widthMode === MeasureMode.Undefined ? Infinity : width);
      return heightMode === MeasureMode.Undefined
        ? size
        : { ...size, height: Math.min(size.height, height) };
    });
  }

  const views = viewsIn(view);
  // The last view inside a scroll view is its content. A refresh spinner may come before it.
  const inner = views.map((each) =>
    content && each === views.at(-1)
      ? build(engine, wrapSticky(each, view.props.stickyHeaderIndices ?? []), content)
      : build(engine, each),
  );
  inner.forEach((box, index) => node.insertChild(box.node, index));
  return { view, style, node, inner };
}

interface Window {
  width: number;
  height: number;
}

/** Views that are smaller than this can be neither seen nor pressed. */
const FEW_POINTS = 4;

/**
 * Whether a text is cut off. To avoid false alarms, it assumes that the letters are a fifth narrower than
 * estimated, and ignores the twentieth of a line that is below all letters.
 */
function isCut({ view, style, node }: Box) {
  const inside = (length: number, start: Edge, end: Edge) =>
    length - node.getComputedPadding(start) - node.getComputedPadding(end);
  const width = inside(node.getComputedWidth(), Edge.Left, Edge.Right);
  const height = inside(node.getComputedHeight(), Edge.Top, Edge.Bottom);
  const line = textSize({ ...view, children: ['A'] }, style, Infinity).height;
  return height < textSize(view, style, width, 0.8 * LETTER).height - line / 20;
}

function faultOf(box: Box, window: Window) {
  const { type, props } = box.view;
  const height = box.node.getComputedHeight();
  const isTiny = Math.min(box.node.getComputedWidth(), height) < FEW_POINTS;
  if (type === 'Text') {
    if (!textOf(box.view).trim()) return undefined;
    return isTiny ? 'no room for the text' : isCut(box) && 'a text is cut';
  }
  if (/Image|SvgView$/.test(type)) return isTiny && 'a picture has no size';
  if (type === 'RCTScrollView') return isTiny && 'what scrolls has no size';
  if (props.accessibilityRole !== 'button') return undefined;
  if (isTiny) return 'a button is too small to press';
  return height > 2 * window.height && 'a button is much higher than the screen';
}

const isHidden = ({ style: { display, opacity = 1 } }: Box) =>
  display === 'none' || Number(opacity) < 0.1;

/** Names a view in the list of faults: by its text or label, otherwise by its style. */
const nameOf = ({ view, style }: Box) =>
  textOf(view) || view.props.accessibilityLabel || JSON.stringify(style);

function faultsIn(box: Box, window: Window): string[] {
  // Invisible views, such as a text that is only for screen readers, may have any size.
  if (isHidden(box)) return [];
  const fault = faultOf(box, window);
  const inner = box.inner.flatMap((each) => faultsIn(each, window));
  if (box.view.type === 'RCTScrollView') inner.push(...box.inner.flatMap(coveredIn));
  return fault ? [`${fault}: ${nameOf(box)}`, ...inner] : inner;
}

/** A visible view, and its edges. */
interface Place {
  box: Box;
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/** Whether a transform moves a view to another place than the one in the layout. */
function isShifted({ props }: Drawn) {
  const style = { ...StyleSheet.flatten(props.style), ...props.jestAnimatedStyle?.value };
  return !!JSON.stringify(style.transform)?.includes('translate');
}

/** Lists the places in something that scrolls, in the order in which they are drawn. */
function placesIn(box: Box, x = 0, y = 0): Place[] {
  if (isHidden(box) || isShifted(box.view)) return [];
  const left = x + box.node.getComputedLeft();
  const top = y + box.node.getComputedTop();
  const right = left + box.node.getComputedWidth();
  const bottom = top + box.node.getComputedHeight();
  // What scrolls by itself may show any part of its content.
  const inner = box.view.type === 'RCTScrollView' ? [] : box.inner;
  return [{ box, left, top, right, bottom }, ...inner.flatMap((each) => placesIn(each, left, top))];
}

/** Lists the texts that are behind a later view with a background. */
function coveredIn(content: Box) {
  const places = placesIn(content);
  const isCovered = (text: Place, order: number) =>
    places
      .slice(order + 1)
      .some(
        ({ box, left, top, right, bottom }) =>
          String(box.style.backgroundColor).startsWith('#') &&
          left <= text.left &&
          top <= text.top &&
          right >= text.right &&
          bottom >= text.bottom,
      );
  return places
    .filter((place, order) => place.box.view.type === 'Text' && isCovered(place, order))
    .map(({ box }) => `a text is covered: ${nameOf(box)}`);
}

/**
 * Lists the rows that wrap elsewhere than in `other`, the same screen with all lengths multiplied by `scale`.
 * This happens if views fill a row exactly: at some sizes, they are too long for it after rounding.
 */
function wrapsIn(box: Box, other: Box, scale: number): string[] {
  const isMoved = ({ node }: Box, place: number) =>
    node.getComputedWidth() > FEW_POINTS &&
    Math.abs(node.getComputedTop() * scale - other.inner[place]!.node.getComputedTop()) >
      FEW_POINTS;
  const inner = box.inner.flatMap((each, place) => wrapsIn(each, other.inner[place]!, scale));
  return box.style.flexWrap === 'wrap' && box.inner.some(isMoved)
    ? [`a row wraps only on some phones: ${nameOf(box)}`, ...inner]
    : inner;
}

/**
 * Returns a function that lists the layout faults of a rendered screen, on a phone of the given size. The
 * screen is then enlarged to the other widths, to find rows that wrap there.
 */
export async function phoneOf(window: Window, otherWidths: readonly number[]) {
  const yoga = await loadYoga();
  const config = yoga.Config.create();
  // Keeps the engine's old layout errors, as React Native does.
  config.setErrata(Errata.All);
  config.setPointScaleFactor(3);

  function layOut(drawn: Drawn, scale: number) {
    const screen = build({ yoga, config, scale }, drawn);
    screen.node.calculateLayout(window.width * scale, window.height * scale);
    return screen;
  }

  return (drawn: Drawn) => {
    const screen = layOut(drawn, 1);
    const faults = faultsIn(screen, window);
    for (const width of otherWidths) {
      const scale = width / window.width;
      const other = layOut(drawn, scale);
      faults.push(...wrapsIn(screen, other, scale));
      other.node.freeRecursive();
    }
    screen.node.freeRecursive();
    return faults;
  };
}
