import { placesOfName } from '../core/own-name';
import { slipsBetween } from '../core/typed';
import { allSaid } from '../course/all-said';
import { besideThePoint, howIAm, whatIDo } from '../course/content/small-talk';
import { readEveryday } from '../features/gym/translator/data';
import { wordingsOf } from './asides';
import type { Ear, Said } from './ear';
import { understood } from './expected';
import { textKey, wordsOf } from './spelling';

/** "I'm" and "I am" are the same answer. */
const inFull = (text: string) =>
  textKey(text)
    .replace(/'m\b/g, ' am')
    .replace(/'s\b/g, ' is')
    .replace(/'re\b/g, ' are')
    .replace(/'ll\b/g, ' will')
    .replace(/'ve\b/g, ' have')
    .replace(/n't\b/g, ' not');

let likely: { text: string; key: string }[] | undefined;

/** What learners may say: the course teaches it, or people say it every day. */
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

/** The opposite differs by one short word, which is easily missed. */
const denied = (sentence: string) =>
  sentence.replace(/^I'm /, "I'm not ").replace(/^I (?=[a-z])/, "I don't ");

/** So many sentences that are written almost alike: most of what sounds alike is among them. */
const MOST = 80;

/** What else a take may have been in which one of these answers was heard. */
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
 * Which of these was said, by somebody who may have said something else that sounds like it. Other
 * `wordings` of the answers count only where all of one was heard: scraps of so many fit anything.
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
  // Whatever sounds like a name may be theirs.
  if (!said || placesOfName(wordsOf(said.sentence), name).length) return said;
  const choices = [said.sentence, ...mistakenFor(said.sentence, all)];
  const nearest = await ear.recognise(samples, choices, said.sentence);
  return nearest?.sentence === said.sentence ? said : undefined;
}
