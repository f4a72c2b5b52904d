import { readFileSync } from 'node:fs';
import { join } from 'node:path';

/** All that a line stands for: of "[a|b]" one is said, of "(a|b)" one or none. */
function spellOut(line: string): string[] {
  const [group, bracket, choices = ''] = /([([])([^()[\]]*)[)\]]/.exec(line) ?? [];
  if (!group) return [line];
  return [...choices.split('|'), ...(bracket === '(' ? [''] : [])].flatMap((choice) =>
    spellOut(line.replace(group, () => choice)),
  );
}

export interface Entry {
  /** Each way to say it. */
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

export interface List {
  /** What its entries stand for in a sentence. The first one is the list's own. */
  names: string[];
  entries: Entry[];
}

export const lists: List[] = [];
for (const line of linesOf('lists.txt')) {
  const entries = lists.at(-1)?.entries;
  const other = lists.find(({ names }) => line === `+ ${names[0]}`);
  if (line.startsWith('{')) lists.push({ names: line.split(' '), entries: [] });
  else entries?.push(...(other?.entries ?? [entryOf(line)]));
}

export const listed = (name: string) => lists.find(({ names }) => names[0] === name)?.entries ?? [];
