import { EMPTY } from '#/components/chips/filling';
import { GapText } from '#/components/chips/GapText';

interface Props {
  /** The sentence; its gap is a run of "_". */
  content?: string | null;
  right?: string | null;
  /** What stands in the gap, in order. */
  pieces: readonly string[];
  /** Shows whether that is right. */
  isHandleResule?: boolean;
}

/** A sentence with a gap that tells nothing until it is asked to. */
export function JointText({ content, right, pieces, isHandleResule = false }: Props) {
  const verdict = pieces.join('') === right ? 'right' : 'wrong';
  return (
    <GapText
      content={content ?? ''}
      right={right ?? ''}
      filling={{
        ...EMPTY,
        pieces,
        isWhole: isHandleResule,
        verdict: isHandleResule ? verdict : undefined,
      }}
    />
  );
}
