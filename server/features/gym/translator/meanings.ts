import { hasty } from '../../../core/typed';
import { lists, readEveryday } from './data';
import { formsOf, READERS } from './gaps';
import { fillIn } from './into-english';

/** What makes a sentence stronger or softer. */
const SHADE = /(?<!\p{L})(rất|lắm|quá|vẫn|cũng|nữa|thật|cả|đâu|nhiều)(?!\p{L})/giu;
const STRONGER = /\b(very|too|really|so \w)/i;
/** Of two places for the same words one is enough. */
const TWICE = /(?<!\p{L})(\p{L}+ \p{L}+) (?=.*(?<!\p{L})\1(?!\p{L}))/giu;

const count = (text: string, pattern: RegExp) => text.match(pattern)?.length ?? 0;

/** Of the ways to say a thing, the first that says nothing more. */
function plainest(ways: string[], english: string) {
  const shades = count(english, STRONGER);
  const excess = (text: string) => Math.abs(count(text, SHADE) - shades) + count(text, TWICE);
  return ways.reduce((best, each) => (excess(each) < excess(best) ? each : best));
}

/** A question in English may be a request in Vietnamese, and the other way round. */
function signAfter(text: string, english: string) {
  if (text.endsWith('được không')) return '?';
  return /^cho mình (?!.*không)/i.test(text) ? '.' : english.slice(-1);
}

function written(way: string, english: string) {
  const text = way.trim().replace(/\s+/g, ' ');
  return text[0]!.toUpperCase() + text.slice(1) + signAfter(text, english);
}

/** The sentences that a pattern with one gap stands for. */
function filled(way: string, english: string): [english: string, vietnamese: string][] {
  const [gap, ...others] = way.match(/\{\w+\}/g) ?? [];
  if (!gap) return [[english, way]];
  const list = lists.find(({ names }) => names[0] === gap);
  if (!list || others.length || gap in READERS) return [];
  return list.entries.map((entry) => [
    fillIn(english, [{ forms: formsOf(list.names, entry.english) }]),
    way.replace(gap, entry.vietnamese[0]!),
  ]);
}

const readMeanings = () =>
  new Map(
    readEveryday()
      .flatMap(({ vietnamese, english }) => filled(plainest(vietnamese, english), english))
      // Of several lines with the same sentence the first one counts.
      .toReversed()
      .map(([english, vietnamese]) => [hasty(english), written(vietnamese, english)]),
  );

/** Made when somebody asks first, like the sentences into English. */
let meanings: ReturnType<typeof readMeanings> | undefined;

/** What an everyday sentence means. */
export const everydayMeaning = (english: string) =>
  (meanings ??= readMeanings()).get(hasty(english));
