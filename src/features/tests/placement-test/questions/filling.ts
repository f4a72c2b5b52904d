/**
 * Which words are in the bank, and which in the blanks. Each word is its index in the question's list,
 * because the same word may be in the list twice.
 */
export interface Filling {
  bank: readonly number[];
  blanks: readonly (number | undefined)[];
  /** The number of blanks to fill. */
  due: number;
}

export type FillingEvent =
  { type: 'fill'; word: number } | { type: 'takeOut'; blank: number } | { type: 'removeLast' };

const put = (blanks: Filling['blanks'], at: number, word?: number) =>
  blanks.map((old, blank) => (blank === at ? word : old));

export const wordsIn = ({ blanks }: Filling) => blanks.filter((word) => word !== undefined);

export const isFilled = (filling: Filling) => wordsIn(filling).length === filling.due;

/**
 * Returns the filling after a press. A press that is no longer possible, such as a second one on the same
 * word, changes nothing.
 */
export function fill(now: Filling, event: FillingEvent): Filling {
  const { bank, blanks } = now;
  switch (event.type) {
    case 'fill': {
      const { word } = event;
      const blank = blanks.indexOf(undefined);
      if (isFilled(now) || blank < 0 || !bank.includes(word)) return now;
      return {
        ...now,
        bank: bank.filter((other) => other !== word),
        blanks: put(blanks, blank, word),
      };
    }
    case 'takeOut': {
      const word = blanks[event.blank];
      if (word === undefined) return now;
      return { ...now, bank: [word, ...bank], blanks: put(blanks, event.blank) };
    }
    case 'removeLast': {
      const blank = blanks.findLastIndex((word) => word !== undefined);
      const word = blanks[blank];
      if (word === undefined) return now;
      return {
        ...now,
        bank: [...bank.slice(0, -1), word, ...bank.slice(-1)],
        blanks: put(blanks, blank),
      };
    }
  }
}
