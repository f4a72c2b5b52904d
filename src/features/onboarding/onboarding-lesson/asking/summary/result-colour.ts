import { CommonColors } from '#/theme/colors';

/** What a result in the summary measures. @public */
export const SUMMARY_ITEM_TYPE = {
  PRONOUNCE: 'PRONOUNCE',
  SPEED: 'SPEED',
  LENGTH: 'LENGTH',
} as const;

const { green5: GOOD, yellow2: FAIR, red1: POOR } = CommonColors;

/** Returns a colour that shows how good a result is. The server sends results as texts, such as "75%". */
export function resultColour(type?: string, result?: unknown) {
  if (result !== undefined && typeof result !== 'string') return CommonColors.black;
  const value = parseFloat((result ?? '').replace('%', '').trim());
  switch (type) {
    case SUMMARY_ITEM_TYPE.PRONOUNCE:
      if (value >= 75) return GOOD;
      return value >= 50 ? FAIR : POOR;
    case SUMMARY_ITEM_TYPE.SPEED:
      if (value <= 3) return GOOD;
      return value <= 7 ? FAIR : POOR;
    default:
      return CommonColors.text2;
  }
}
