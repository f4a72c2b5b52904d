import { shuffle } from '#/utils/lists';

export type KeyboardPage = 'string' | 'upString' | 'number' | 'symbol';
export type FunctionKey = 'shift' | 'delete' | 'space' | 'letters' | 'number' | 'symbol';
/** A key that types a character, or one that does something else. */
export type Key = { character: string } | { does: FunctionKey };

/** The characters of the keyboard, in the order of its keys. @public */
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

/**
 * Builds the rows of every page. With `isRandom`, the keys that type are shuffled, and the function keys
 * stay in their places.
 */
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
