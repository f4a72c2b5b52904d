import { useState } from 'react';

import { BUTTON_JOINT_TYPE } from '#/constants/interface';

import type { JointTextHandle } from './joint-text-handle';
import { PieceBank } from './PieceBank';

/**
 * How long the chips are locked after a wrong answer, in milliseconds: a little longer than the answer stays
 * in the gap.
 */
const LOCK_MS = 2300;

/**
 * Returns the chips that fill the gaps of a sentence on a demo page, and the callback that locks them after
 * each try.
 */
export function useChipBank(
  pieces: string[],
  getHandle: () => Pick<JointTextHandle, 'handleFill'> | null,
) {
  const [used, setUsed] = useState<number[]>([]);
  const [isLocked, lock] = useState(false);

  const handleAfterFill = (_attempt: number, isRight: boolean) => {
    lock(true);
    if (isRight) return;
    setUsed([]);
    setTimeout(() => lock(false), LOCK_MS);
  };

  const bank = (
    <PieceBank
      pieces={pieces}
      used={used}
      isLocked={isLocked}
      onAdd={(piece, position) => {
        getHandle()?.handleFill(piece);
        setUsed((before) => [...before, position]);
      }}
      onRemove={() => {
        getHandle()?.handleFill(undefined, BUTTON_JOINT_TYPE.REMOVE);
        setUsed((before) => before.slice(0, -1));
      }}
    />
  );
  return { bank, handleAfterFill };
}
