/** Which words are where, each by its place in the question's list: one may be there twice. */
export interface Filling {
  bank: readonly number[];
  blanks: readonly (number | undefined)[];
  /** So many blanks have to be filled. */
  due: number;
}

export type FillingEvent =
  { type: 'fill'; word: number } | { type: 'takeOut'; blank: number } | { type: 'removeLast' };

const put = (blanks: Filling['blanks'], at: number, word?: number) =>
  blanks.map((old, blank) => (blank === at ? word : old));

export const wordsIn = ({ blanks }: Filling) => blanks.filter((word) => word !== undefined);

export const isFilled = (filling: Filling) => wordsIn(filling).length === filling.due;

/** A press that came too late for what it was meant for changes nothing. */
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
