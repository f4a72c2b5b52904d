import { EMPTY, isRightFilling } from '#/components/chips/filling';
import { GapText } from '#/components/chips/GapText';

interface Props {
  /** The sentence. Its gap is written as one or more "_". */
  content?: string | null;
  right?: string | null;
  /** The pieces in the gap, in order. */
  pieces: readonly string[];
  /** Shows whether the gap is filled correctly. */
  isHandleResule?: boolean;
}

/** A sentence with a gap, and the pieces that the learner has put into it. */
export function JointText({ content, right, pieces, isHandleResule = false }: Props) {
  const isRight = isRightFilling(pieces, { right: right ?? '', separator: '' });
  return (
    <GapText
      content={content ?? ''}
      right={right ?? ''}
      filling={{
        ...EMPTY,
        pieces,
        isWhole: isHandleResule,
        verdict: isHandleResule ? (isRight ? 'right' : 'wrong') : undefined,
      }}
    />
  );
}
