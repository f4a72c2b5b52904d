import { shuffle } from '#/utils/lists';

export type KeyboardPage = 'string' | 'upString' | 'number' | 'symbol';
export type FunctionKey = 'shift' | 'delete' | 'space' | 'letters' | 'number' | 'symbol';
/** A key types its own character, or does what its function says. */
export type Key = { character: string } | { does: FunctionKey };

export const keyboardJSON = {
  numArr: [...'1234567890'],
  stringArr: [...'qwertyuiopasdfghjklzxcvbnm'],
  symbolArr: [...`&";^,|$*:(){}[]-+=_'/!?~#%.`],
};

const types = (characters: string[]): Key[] => characters.map((character) => ({ character }));
const does = (name: FunctionKey): Key => ({ does: name });

function letterRows(letters: string[]): Key[][] {
  return [
    types(letters.slice(0, 10)),
    types(letters.slice(10, 19)),
    [does('shift'), ...types(letters.slice(19)), does('delete')],
    [does('number'), does('space'), does('symbol')],
  ];
}

/** The rows of every page. At random, the keys that type change places and the others stay. */
export function buildPages(isRandom = false): Record<KeyboardPage, Key[][]> {
  const order = (characters: string[]) => (isRandom ? shuffle([...characters]) : characters);
  const digits = order(keyboardJSON.numArr);
  const letters = order(keyboardJSON.stringArr);
  const symbols = order(keyboardJSON.symbolArr);
  return {
    string: letterRows(letters),
    upString: letterRows(letters.map((letter) => letter.toUpperCase())),
    number: [
      types(digits.slice(0, 3)),
      types(digits.slice(3, 6)),
      types(digits.slice(6, 9)),
      [does('letters'), ...types(digits.slice(9)), does('delete')],
    ],
    symbol: [
      types(symbols.slice(0, 9)),
      types(symbols.slice(9, 18)),
      types(symbols.slice(18)),
      [does('letters'), does('space'), does('delete')],
    ],
  };
}
