import { plainText } from '../../src/utils/texts';
import { placesOfName } from '../core/own-name';
import { slipsBetween } from '../core/typed';
import { allSaid } from '../course/all-said';
import { besideThePoint, howIAm, whatIDo } from '../course/content/small-talk';
import { readEveryday } from '../features/gym/translator/data';
import { wordingsOf } from './asides';
import type { Ear, Said } from './ear';
import { understood } from './expected';
import { textKey, wordsOf } from './spelling';

/** Writes out short forms, because "I'm" and "I am" are the same answer. */
const inFull = (text: string) =>
  textKey(text)
    .replace(/'m\b/g, ' am')
    .replace(/'s\b/g, ' is')
    .replace(/'re\b/g, ' are')
    .replace(/'ll\b/g, ' will')
    .replace(/'ve\b/g, ' have')
    .replace(/n't\b/g, ' not');

let likely: { text: string; key: string }[] | undefined;

/** Sentences that learners are likely to say, from the course and from everyday life. */
const findLikely = () =>
  (likely ??= [
    ...new Set([
      ...howIAm,
      ...whatIDo.map(([english]) => english),
      ...besideThePoint.flatMap(wordingsOf),
      ...allSaid().byVoice,
      ...allSaid().inClips,
      ...readEveryday().flatMap(({ english }) => (english.includes('{') ? [] : english)),
    ]),
  ].map((text) => ({ text, key: inFull(text) })));

/** The opposite of a sentence. It differs by one short word, which the ear easily misses. */
const denied = (sentence: string) =>
  plainText(sentence)
    .replace(/^I'm /, "I'm not ")
    .replace(/^(In my free time, )?I (?=[a-z])/, "$1I don't ");

/**
 * An answer is compared with this many sentences of similar spelling. They include most of the sentences
 * that sound like it.
 */
const MOST = 80;

/** The other sentences that the learner may have said when this answer was heard. */
function mistakenFor(answer: string, answers: Set<string>) {
  const said = inFull(answer);
  const alike = findLikely()
    .filter(({ text, key }) => key !== said && !answers.has(text))
    .map(({ text, key }) => ({ text, slips: slipsBetween(key, said) }))
    .sort((a, b) => a.slips - b.slips)
    .slice(0, MOST);
  const others = [denied(answer), ...besideThePoint].filter((text) => !answers.has(text));
  return [...others, ...alike.map(({ text }) => text)];
}

/**
 * Finds which of the answers was said. Undefined if a similar sentence that isn't an answer fits the take
 * better.
 *
 * `wordings` are other ways to say the answers. They only count if every word was heard, because there are
 * so many of them that a few words would fit any take.
 */
export async function hearOwnWords(
  ear: Ear,
  samples: Int16Array,
  answers: readonly string[],
  name?: string,
  wordings: readonly string[] = [],
): Promise<Said | undefined> {
  const all = new Set([...answers, ...wordings]);
  const heard = await ear.recognise(samples, [...all]);
  const isScrap = heard && heard.text !== heard.sentence && !answers.includes(heard.sentence);
  const said = isScrap ? undefined : understood(heard);
  // A sentence with the learner's own name isn't compared with similar ones. The ear only guesses how the
  // name sounds, so another name could seem to fit better.
  if (!said || placesOfName(wordsOf(said.sentence), name).length) return said;
  const choices = [said.sentence, ...mistakenFor(said.sentence, all)];
  const nearest = await ear.recognise(samples, choices, said.sentence);
  return nearest?.sentence === said.sentence ? said : undefined;
}
