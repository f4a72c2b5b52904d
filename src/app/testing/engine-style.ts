import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import type { Node, Yoga } from 'yoga-layout/load';

export type PlainStyle = Record<string, string | number>;

/**
 * Flattens a style, and drops all values but texts and numbers. The others, such as transforms, don't affect
 * the layout.
 */
export const plainStyle = (style: StyleProp<ViewStyle>): PlainStyle =>
  Object.fromEntries(
    Object.entries(StyleSheet.flatten(style) ?? {}).filter(([, value]) =>
      ['string', 'number'].includes(typeof value),
    ),
  );

/** The styles whose number isn't a length. */
const FACTORS = /^(flex|flexGrow|flexShrink|aspectRatio|opacity)$/;

/** Multiplies all lengths in a style. */
export const scaleStyle = (style: PlainStyle, factor: number): PlainStyle =>
  Object.fromEntries(
    Object.entries(style).map(([name, value]) => [
      name,
      typeof value === 'number' && !FACTORS.test(name) ? value * factor : value,
    ]),
  );

/**
 * The styles whose value is a keyword, with the prefix of the layout engine's constants for them: `ALIGN`
 * for `ALIGN_CENTER`.
 */
const CHOICES: Record<string, string> = {
  alignContent: 'ALIGN',
  alignItems: 'ALIGN',
  alignSelf: 'ALIGN',
  display: 'DISPLAY',
  flexDirection: 'FLEX_DIRECTION',
  flexWrap: 'WRAP',
  justifyContent: 'JUSTIFY',
  overflow: 'OVERFLOW',
  position: 'POSITION_TYPE',
};
const LENGTH = /^(aspectRatio|flex|flexGrow|flexShrink|flexBasis|(min|max)?(width|height))$/i;
const EDGE =
  /^(padding|margin|border)(Top|Bottom|Left|Right|Start|End|Horizontal|Vertical)?(Width)?$/;
const PLACE = /^(top|bottom|left|right|start|end|inset)$/;
const GAP = /^(row|column)?gap$/i;

const capital = (name: string) => name.charAt(0).toUpperCase() + name.slice(1);

/** Passes the sizes and positions in a style on to the layout engine. */
export function applyStyle(yoga: Yoga, node: Node, style: PlainStyle) {
  const constant = (kind: string, word: string) =>
    yoga[`${kind}_${word.replace('-', '_').toUpperCase()}` as keyof Yoga];
  const set = (what: string, ...values: unknown[]) =>
    (node as unknown as Record<string, (...given: unknown[]) => void>)[`set${what}`]?.(...values);

  for (const [name, value] of Object.entries(style)) {
    const [, edged, edge = 'all'] = EDGE.exec(name) ?? [];
    const kind = CHOICES[name];
    if (kind) {
      const word = String(value).replace('nowrap', 'no-wrap');
      set(name === 'position' ? 'PositionType' : capital(name), constant(kind, word));
    } else if (edged) {
      set(capital(edged), constant('EDGE', edge), value);
    } else if (LENGTH.test(name)) {
      set(capital(name), value);
    } else if (PLACE.test(name)) {
      set('Position', constant('EDGE', name === 'inset' ? 'all' : name), value);
    } else if (GAP.test(name)) {
      set('Gap', constant('GUTTER', name.slice(0, -3) || 'all'), value);
    }
  }
}
