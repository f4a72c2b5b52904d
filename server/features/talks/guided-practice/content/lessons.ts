import { getYourMoneyBack } from './get-your-money-back';
import { saySorry } from './say-sorry';
import type { GuidedEntry } from './types';

/** The content of the guided lessons, by their English titles. */
export const guidedLessons: Record<string, GuidedEntry> = {
  'Get your money back': getYourMoneyBack,
  'Say sorry and mean it': saySorry,
};
