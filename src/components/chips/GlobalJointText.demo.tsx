import { useRef } from 'react';

import { useChipBank } from './demo-bank';
import { GlobalJointText } from './GlobalJointText';
import type { JointTextHandle } from './joint-text-handle';

export default function GlobalJointTextDemo() {
  const handle = useRef<JointTextHandle>(null);
  const { bank, handleAfterFill } = useChipBank(['si', 'm', 'al', 'u', 'c'], () => handle.current);
  return (
    <>
      <GlobalJointText
        ref={handle}
        content="This is a _______ masterpiece."
        right="musical"
        maxWrongAnswer={3}
        handleAfterFill={handleAfterFill}
      />
      {bank}
    </>
  );
}
