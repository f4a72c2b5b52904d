import { placesOfName } from '../core/own-name';
import { slipsBetween } from '../core/typed';
import { allSaid } from '../course/all-said';
import { besideThePoint, howIAm, whatIDo } from '../course/content/small-talk';
import { readEveryday } from '../features/gym/translator/data';
import type { Ear, Said } from './ear';
import { understood } from './expected';
import { textKey, wordsOf } from './spelling';

let likely: string[] | undefined;

/** What learners may say: the course teaches it, or people say it every day. */
const findLikely = () =>
  (likely ??= [
    ...new Set([
      ...howIAm,
      ...whatIDo.map(([english]) => english),
      ...allSaid().byVoice,
      ...allSaid().inClips,
      ...readEveryday().flatMap(({ english }) => (english.includes('{') ? [] : english)),
    ]),
  ]);

/** "I'm" and "I am" are the same answer. */
const inFull = (text: string) =>
  textKey(text)
    .replace(/'m\b/g, ' am')
    .replace(/'s\b/g, ' is')
    .replace(/'re\b/g, ' are')
    .replace(/'ll\b/g, ' will')
    .replace(/'ve\b/g, ' have')
    .replace(/n't\b/g, ' not');

/** The opposite differs by one short word, which is easily missed. */
const denied = (sentence: string) =>
  sentence.replace(/^I'm /, "I'm not ").replace(/^I (?=[a-z])/, "I don't ");

/** So many sentences that are written almost alike: most of what sounds alike is among them. */
const MOST = 80;

function mistakenFor(sentence: string) {
  const key = inFull(sentence);
  const weigh = (text: string) => ({ text, slips: slipsBetween(inFull(text), key) });
  const alike = findLikely()
    .map(weigh)
    .sort((a, b) => a.slips - b.slips)
    .slice(0, MOST);
  const others = [...besideThePoint.map(weigh), ...alike].filter(({ slips }) => slips);
  return [denied(sentence), ...others.map(({ text }) => text)];
}

/** Which of these was said, by somebody who may have said something else that sounds like it. */
export async function hearOwnWords(
  ear: Ear,
  samples: Int16Array,
  answers: readonly string[],
  name?: string,
): Promise<Said | undefined> {
  const said = understood(await ear.recognise(samples, answers));
  // Whatever sounds like a name may be theirs.
  if (!said || placesOfName(wordsOf(said.sentence), name).length) return said;
  const choices = [said.sentence, ...mistakenFor(said.sentence)];
  const nearest = await ear.recognise(samples, choices, said.sentence);
  if (nearest?.sentence === said.sentence) return said;
  // "OK" and "okay" sound alike, and both are answers.
  return nearest && answers.includes(nearest.sentence) ? understood(nearest) : undefined;
}
