import { bare } from '../../../core/typed';
import { dialoguesOf } from './every-situation';
import { borrowed, writtenSituations, type Situation } from './situations';

const wordsIn = (texts: string[]) => new Set(texts.flatMap((text) => bare(text).split(/\s+/)));

/** What is told of each talk, and all that is said in it. */
const talks = writtenSituations.map((situation) => {
  const { title, character, tasks } = situation;
  const about = [title, character.name, situation.situation, ...tasks];
  const said = dialoguesOf(situation).flatMap(({ opening, turns }) => [
    ...opening,
    ...turns.flatMap(({ hint, reply }) => [hint, ...reply]),
  ]);
  return {
    situation,
    about: wordsIn(about),
    all: wordsIn([...about, ...said.flatMap(([en, vi]) => [en, vi])]),
  };
});

/** A word that more talks than these have in common says nothing about any. */
const TELLING = 5;

const weights = new Map(
  [...new Set(talks.flatMap(({ all }) => [...all]))].flatMap((word) => {
    const count = talks.filter(({ all }) => all.has(word)).length;
    return count > TELLING ? [] : [[word, Math.log(talks.length / count)]];
  }),
);

/** The talk that has most in common with what a learner has written, if there is one. */
export function nearestSituation(text: string): Situation | undefined {
  const words = [...wordsIn([text])];
  const weigh = ({ about, all }: (typeof talks)[number]) =>
    words
      .filter((word) => all.has(word))
      .reduce((sum, word) => sum + (weights.get(word) ?? 0) * (about.has(word) ? 2 : 1), 0);
  const [nearest] = talks
    .map((talk) => ({ ...talk, weight: weigh(talk) }))
    .sort((a, b) => b.weight - a.weight);
  return nearest?.weight ? borrowed(nearest.situation) : undefined;
}
