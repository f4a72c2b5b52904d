import { asTyped, plainText } from '../../src/utils/texts';
import { wordsOf } from '../speech/spelling';
import type { Learner } from './learner';

/** The user names of learners who haven't given their name. */
const NO_NAMES = ['Bạn', 'Học viên The Lumora'];

const NAME = /^\p{L}+( \p{L}+){0,3}$/u;

/**
 * The learner's name with capital letters, as English sentences need it. Undefined if the user name doesn't
 * look like a name.
 */
export function ownName({ profile }: Pick<Learner, 'profile'>) {
  const name = plainText(profile.username);
  if (!NAME.test(name) || NO_NAMES.includes(name)) return undefined;
  return name.replace(/(^| )\p{L}/gu, (first) => first.toUpperCase());
}

/** The placeholder for the learner's name in the sentences of talks. */
export const NAME_PLACE = '{name}';

/** Puts the name in place of `NAME_PLACE`, or a gap if no name is given. */
export const withName = (line: string, name = '___') => line.replace(NAME_PLACE, name);

const INTRODUCTION = /(^| )(i'm|i am|it's|this is|call me|name is|name's)$/;

/**
 * The positions of the name's words, if the speaker introduces themselves with that name. "An" is a name in
 * "I'm An", but not in "an apple".
 */
export function placesOfName(words: readonly string[], name = '') {
  const said = words.map(asTyped);
  const own = wordsOf(name).map(asTyped);
  return said.flatMap((_, at) => {
    const isName =
      /^\p{Lu}/u.test(words[at]!) && own.every((word, next) => said[at + next] === word);
    const isOwn = isName && INTRODUCTION.test(said.slice(0, at).join(' '));
    return isOwn ? own.map((_word, next) => at + next) : [];
  });
}

export function withoutName(text: string, name?: string) {
  const words = wordsOf(text);
  const places = placesOfName(words, name);
  return places.length ? words.filter((_, at) => !places.includes(at)).join(' ') : text;
}
