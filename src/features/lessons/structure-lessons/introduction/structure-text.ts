import { CommonColors } from '#/theme/colors';

import type { StructureText } from '../step';

const { jade_green1: JADE, blue1: BLUE, black: BLACK } = CommonColors;

const isBlue = (text: string) => text.includes('(b)');
const isJade = (text: string) => text.includes('(g)');

export const withoutMarkers = (text: string) => text.replace(/\([bg]\)/g, '');

/** The parts of a structure, still with their colour markers and spaces. */
export const untrimmedPartsOf = (structure?: StructureText) =>
  (structure ?? '')
    .trim()
    .replace(/\s+\+\s+/g, '')
    .split('_')
    .filter(Boolean);

export const partsOf = (structure?: StructureText) =>
  untrimmedPartsOf(structure).map((part) => part.trim());

export function chipColor(part: string, mode: 'light' | 'dark' = 'light') {
  return (mode === 'dark' || isBlue(part)) && !isJade(part) ? BLUE : JADE;
}

export const connectorColor = (part: string) => (isBlue(part) ? BLUE : JADE);

/** The colour of a part in running text: in the Vietnamese translation, or in an example. */
export const wordsColor = (part: string) => (isJade(part) && !isBlue(part) ? JADE : BLUE);

interface LinePiece {
  text: string;
  /** The piece's colour, if it is highlighted. */
  highlight?: string;
}

/** Splits a line at its underscores. The pieces between them are highlighted. */
export const piecesOf = (line: string) =>
  line.split('_').map((text, index): LinePiece => {
    if (index % 2 === 0) return { text };
    return { text: withoutMarkers(text), highlight: isBlue(text) && !isJade(text) ? BLACK : JADE };
  });
