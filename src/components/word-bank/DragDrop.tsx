import type { BankSizes } from './make-bank';
import type { WordBankProps } from './props';
import { WordBank } from './WordBank';

type Props = Omit<WordBankProps, 'sizes' | 'wordBankAlignment'> &
  Partial<BankSizes & Pick<WordBankProps, 'wordBankAlignment'>>;

/**
 * A sentence that the learner builds from its words, by tapping or dragging them. If `words` change, the
 * learner starts again.
 */
export function DragDrop({
  wordHeight = 45,
  lineHeight,
  wordGap = 4,
  wordBankOffsetY = 20,
  wordBankAlignment = 'center',
  ...props
}: Props) {
  const sizes = {
    wordHeight,
    lineHeight: lineHeight ?? wordHeight * 1.2,
    wordGap,
    wordBankOffsetY,
  };
  return (
    <WordBank
      key={JSON.stringify([props.words, sizes, wordBankAlignment])}
      {...props}
      sizes={sizes}
      wordBankAlignment={wordBankAlignment}
    />
  );
}
