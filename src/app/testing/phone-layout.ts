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

import { applyStyle, plainStyle, type PlainStyle } from './engine-style';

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

function textSize(view: Drawn, style: PlainStyle, room: number, letter = LETTER) {
  const fontSize = Number(style.fontSize ?? 14);
  const letterWidth = fontSize * letter;
  let lines = 0;
  let width = 0;
  for (const paragraph of textOf(view).split('\n')) {
    lines += 1;
    let end = -letterWidth;
    for (const word of paragraph.split(' ')) {
      const isNext = end <= 0 || end + (word.length + 1) * letterWidth <= room;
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

function build(yoga: Yoga, config: Config, view: Drawn, given?: PlainStyle): Box {
  const { outer, content } = scrollStyles(view);
  const moved = plainStyle(view.props.jestAnimatedStyle?.value);
  const style = { ...outer, ...plainStyle(view.props.style), ...moved, ...given };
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
    build(yoga, config, each, each === views.at(-1) ? content : undefined),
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
 * estimated, and tolerates half a line.
 */
function isCut({ view, style, node }: Box) {
  const inside = (length: number, start: Edge, end: Edge) =>
    length - node.getComputedPadding(start) - node.getComputedPadding(end);
  const width = inside(node.getComputedWidth(), Edge.Left, Edge.Right);
  const height = inside(node.getComputedHeight(), Edge.Top, Edge.Bottom);
  const line = textSize({ ...view, children: ['A'] }, style, Infinity).height;
  return height < textSize(view, style, width, 0.8 * LETTER).height - line / 2;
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

/** Names a view in the list of faults: by its text or label, otherwise by its style. */
const nameOf = ({ view, style }: Box) =>
  textOf(view) || view.props.accessibilityLabel || JSON.stringify(style);

function faultsIn(box: Box, window: Window): string[] {
  const { display, opacity = 1 } = box.style;
  // Invisible views, such as a text that is only for screen readers, may have any size.
  if (display === 'none' || Number(opacity) < 0.1) return [];
  const fault = faultOf(box, window);
  const inner = box.inner.flatMap((each) => faultsIn(each, window));
  return fault ? [`${fault}: ${nameOf(box)}`, ...inner] : inner;
}

/** Returns a function that lists the layout faults of a rendered screen, on a phone of the given size. */
export async function phoneOf(window: Window) {
  const yoga = await loadYoga();
  const config = yoga.Config.create();
  // Keeps the engine's old layout errors, as React Native does.
  config.setErrata(Errata.All);
  config.setPointScaleFactor(3);
  return (drawn: Drawn) => {
    const screen = build(yoga, config, drawn);
    screen.node.calculateLayout(window.width, window.height);
    const faults = faultsIn(screen, window);
    screen.node.freeRecursive();
    return faults;
  };
}
