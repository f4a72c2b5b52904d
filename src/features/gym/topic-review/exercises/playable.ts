import { hasRightAnswer } from '#/features/study/drill-steps/meaning/answers';
import { plainText, replaceAll, wordsSaid } from '#/utils/texts';

import type { HeardSentence, PracticeDetail } from './exercise';

const said = (text?: string) => wordsSaid(text).join(' ');

/** The words and blanks of a text, with the punctuation that touches them. */
const piecesOf = (text?: string) =>
  plainText(text)
    .split(' ')
    .filter((piece) => piece.includes('_') || said(piece));

/**
 * The right word for each blank, spelled as in `words`. Each of `words` can be used only once. The list is
 * empty if they don't fill all blanks.
 */
export function rightWordsOf({ sentence, question, words = [] }: HeardSentence) {
  const heard = piecesOf(sentence);
  const asked = piecesOf(question);

  /** Fills the blanks from `place` in the question on, which is `at` in the sentence. */
  function fill(place: number, at: number, chips: readonly string[]): string[] | undefined {
    const piece = asked[place];
    // The end of the sentence may be missing in the question, but only if all blanks take single words.
    if (piece === undefined) return at === heard.length || at === place ? [] : undefined;
    if (!piece.includes('_')) return fill(place + 1, at + 1, chips);

    // Equal chips fit equally, so only one of them is tried.
    const fitting = [...new Set(chips)].flatMap((chip) => {
      const filled = piecesOf(replaceAll(piece, '_', plainText(chip)));
      // A chip such as "at home" takes two words.
      const end = at + filled.length;
      const whole = heard.slice(at, end).join(' ');
      const text = filled.join(' ');
      // "The", "the" and "the!" sound the same, but only one of them is in the sentence.
      const likeness = Number(text === whole) + Number(whole.includes(plainText(chip)));
      return said(text) === said(whole) ? [{ chip, end, likeness }] : [];
    });
    fitting.sort((a, b) => b.end - a.end || b.likeness - a.likeness);
    for (const { chip, end } of fitting) {
      const others = chips.filter((_, index) => index !== chips.indexOf(chip));
      const rest = fill(place + 1, end, others);
      if (rest) return [chip, ...rest];
    }
    return undefined;
  }
  // A mark such as "?" can't be heard, so it fits no blank.
  return fill(0, 0, words.filter(said)) ?? [];
}

/** Whether the learner can finish the exercise. Exercises that can't be finished are left out. */
export function isPlayable({ type, data }: PracticeDetail) {
  if (!data) return false;
  switch (type) {
    case 'SHUFFLE_SENTENCE':
      return !!data.words?.length;
    case 'LISTENING':
      return (
        !!data.question &&
        !!data.words?.length &&
        rightWordsOf(data).length === data.question.split('_').length - 1
      );
    case 'LEARNING_MEANING':
      return hasRightAnswer(data);
    default:
      return false;
  }
}
