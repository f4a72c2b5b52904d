import { plain, wordsOf } from '../speech/spelling';
import type { Learner } from './learner';

/** What those are called who haven't told their name. */
const NO_NAMES = ['Bạn', 'Học viên The Lumora'];

const NAME = /^\p{L}+( \p{L}+){0,3}$/u;

/** As English sentences have it. Nothing where a learner is called by something else, or not at all. */
export function ownName({ profile }: Pick<Learner, 'profile'>) {
  const name = profile.username.normalize().trim().replace(/\s+/g, ' ');
  if (!NAME.test(name) || NO_NAMES.includes(name)) return undefined;
  return name.replace(/(^| )\p{L}/gu, (first) => first.toUpperCase());
}

/** Stands in a line where learners say who they are. */
export const NAME_PLACE = '{name}';

/** The line with a name, or with a gap for it. */
export const withName = (line: string, name = '___') => line.replace(NAME_PLACE, name);

const INTRODUCTION = /(^| )(i'm|i am|it's|this is|call me|name is|name's)$/;

/** The places of a name's words, where somebody says that it is theirs: "An" is no "an". */
export function placesOfName(words: readonly string[], name = '') {
  const said = words.map(plain);
  const own = wordsOf(name).map(plain);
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
