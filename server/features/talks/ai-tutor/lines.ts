import type { Sentence } from '../../../course/content/types';
import { saleLines } from '../sales-talk/content';
import { dialoguesOf, repliesIn } from './every-situation';
import { allSituations } from './situations';

const everyTurn = () => allSituations.flatMap(dialoguesOf).flatMap(({ turns }) => turns);

/**
 * Answers that the tutor's talks understand besides the hints. The course has voices for only a few of them.
 */
export const otherAnswers = () => everyTurn().flatMap(({ others = [] }) => others);

/**
 * All lines of the talks with the tutor and with sellers. Translations use the first line that fits, so
 * correct lines come before the same ones with a mistake.
 */
export function everyLine(): Sentence[] {
  const turns = everyTurn();
  const openings = allSituations.flatMap(dialoguesOf).flatMap(({ opening }) => opening);
  const samples = allSituations.flatMap(({ samples = [] }) => samples);
  return [
    ...turns.flatMap(({ hint, alike = [] }) => [hint, ...alike]),
    ...samples.flatMap(({ sentences }) => sentences),
    ...[...openings, ...turns.flatMap(repliesIn), ...saleLines].map(([en, vi]): Sentence => [
      en,
      vi,
    ]),
    ...turns.flatMap(({ hint, mistake }): Sentence[] => (mistake ? [[mistake.said, hint[1]]] : [])),
  ];
}
