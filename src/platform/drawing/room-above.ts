import { isValidElement, type ReactNode } from 'react';
import { StyleSheet, type DimensionValue, type StyleProp, type TextStyle } from 'react-native';

/** A capital with marks above it, which are higher than a line. "Ơ" has a horn, and "Ạ" a dot below. */
const HIGH_CAPITAL = /[A-Z][\u031b\u0323]*[\u0300-\u0309]/;

/**
 * How far these capitals can stand out above the first line, as a fraction of the font size. It is measured
 * in the app's fonts, for its lowest line heights.
 */
const RISE = 0.32;

function hasHighCapital(text: ReactNode, isUppercase: boolean): boolean {
  if (Array.isArray(text)) return text.some((part) => hasHighCapital(part, isUppercase));
  if (isValidElement<{ children?: ReactNode }>(text)) {
    return hasHighCapital(text.props.children, isUppercase);
  }
  const shown = isUppercase ? String(text).toUpperCase() : String(text);
  // Separates the letters from their marks.
  return HIGH_CAPITAL.test(shown.normalize('NFD'));
}

/**
 * The style that keeps the marks of capitals such as "Ế" from being cut off. Phones draw a text only within
 * its own bounds, and so do browsers if its lines are limited. So it gets more padding at its top. A smaller
 * margin makes up for that, so that nothing moves.
 */
export function roomAbove(text: ReactNode, style: StyleProp<TextStyle>): TextStyle | undefined {
  const given = StyleSheet.flatten(style) ?? {};
  if (!hasHighCapital(text, given.textTransform === 'uppercase')) return undefined;

  const padding = Number(given.paddingTop ?? given.paddingVertical ?? given.padding ?? 0);
  const margin = Number(given.marginTop ?? given.marginVertical ?? given.margin ?? 0);
  // Whole points, so that the text isn't moved by a part of a pixel.
  const room = Math.ceil(RISE * (given.fontSize ?? 14) - padding);
  // Percentages and "auto" aren't numbers, and stay as they are.
  if (!(room > 0) || Number.isNaN(margin)) return undefined;

  const raised = (height?: DimensionValue) => (typeof height === 'number' ? height + room : height);
  return {
    paddingTop: padding + room,
    marginTop: margin - room,
    height: raised(given.height),
    minHeight: raised(given.minHeight),
    maxHeight: raised(given.maxHeight),
  };
}
