import type { Sentence } from '../../../course/content/types';
import { saleLines } from '../sales-talk/content';
import { dialoguesOf, repliesIn } from './every-situation';
import { allSituations } from './situations';

const everyTurn = () => allSituations.flatMap(dialoguesOf).flatMap(({ turns }) => turns);

/** What learners may say there besides. The course has no voice for it. */
export const otherAnswers = () => everyTurn().flatMap(({ others = [] }) => others);

/** All that is said in the talks with a bot. What is right comes before the same with a mistake. */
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
