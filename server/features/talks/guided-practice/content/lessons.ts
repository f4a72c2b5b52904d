import { getYourMoneyBack } from './get-your-money-back';
import { saySorry } from './say-sorry';
import type { GuidedEntry } from './types';

/** By the English titles of their lessons. */
export const guidedLessons: Record<string, GuidedEntry> = {
  'Get your money back': getYourMoneyBack,
  'Say sorry and mean it': saySorry,
};
