import { readFileSync } from 'node:fs';
import { join } from 'node:path';

/**
 * Returns all texts that a line of the translator's files stands for. "[a|b]" means one of the choices,
 * "(a|b)" one or none.
 */
function spellOut(line: string): string[] {
  const [group, bracket, choices = ''] = /([([])([^()[\]]*)[)\]]/.exec(line) ?? [];
  if (!group) return [line];
  return [...choices.split('|'), ...(bracket === '(' ? [''] : [])].flatMap((choice) =>
    spellOut(line.replace(group, () => choice)),
  );
}

export interface Entry {
  /** All ways to say `english` in Vietnamese. */
  vietnamese: string[];
  english: string;
}

const entryOf = (line: string): Entry => {
  const [vietnamese = '', english = ''] = line.split(' = ');
  return { vietnamese: vietnamese.split(' | ').flatMap(spellOut), english };
};

const linesOf = (file: string) =>
  readFileSync(join(__dirname, file), 'utf8')
    .split('\n')
    .filter((line) => line && !line.startsWith('#'));

export const readEveryday = () => linesOf('everyday.txt').map(entryOf);

/**
 * Returns the English of an entry in one of its forms: the third of "go/going/went home" is "went home", and
 * the second of "South Korea / Korean" is "Korean". An entry with only one form always keeps it.
 */
export function formOf(english: string, at: number) {
  const wholes = english.split(' / ');
  return wholes.length > 1
    ? (wholes[at] ?? english)
    : english.replace(/[^ /]+(\/[^ /]+)+/g, (forms) => forms.split('/')[at] ?? forms);
}

const inFirstForm = (entry: Entry) => ({ ...entry, english: formOf(entry.english, 0) });

export interface List {
  /**
   * The gaps in sentences that the entries can fill, such as "{do}", "{doing}" and "{did}". Each takes
   * another form of an entry. The first is also the name of the list.
   */
  names: string[];
  entries: Entry[];
}

export const lists: List[] = [];
for (const line of ['countries.txt', 'lists.txt'].flatMap(linesOf)) {
  const entries = lists.at(-1)?.entries;
  const other = lists.find(({ names }) => line === `+ ${names[0]}`);
  if (line.startsWith('{')) lists.push({ names: line.split(' '), entries: [] });
  else entries?.push(...(other?.entries.map(inFirstForm) ?? [entryOf(line)]));
}

export const listed = (name: string) => lists.find(({ names }) => names[0] === name)?.entries ?? [];
