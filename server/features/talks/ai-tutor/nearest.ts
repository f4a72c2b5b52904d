import { bare, hasty } from '../../../core/typed';
import { borrowed, writtenSituations, type Situation } from './situations';

/** The talk that fits what a learner has written, if there is one. */
export function nearestSituation(text: string): Situation | undefined {
  const typed = bare(text);
  // Accents tell "phở" from "phố". Whoever types none is understood without them.
  const spell = typed === hasty(text) ? hasty : bare;
  const words = ` ${typed.replace(/\s+/g, ' ')} `;
  const weigh = ({ standsIn }: Situation) =>
    (standsIn?.for ?? [])
      .filter((phrase) => words.includes(` ${spell(phrase)} `))
      .reduce((sum, phrase) => sum + phrase.length, 0);
  const [nearest] = writtenSituations
    .map((situation) => ({ situation, weight: weigh(situation) }))
    .sort((a, b) => b.weight - a.weight);
  return nearest?.weight ? borrowed(nearest.situation) : undefined;
}
