import { useRef } from 'react';

import { useChipBank } from './demo-bank';
import { GlobalJointSentence, type JointSentenceHandle } from './GlobalJointSentence';

export default function GlobalJointSentenceDemo() {
  const handle = useRef<JointSentenceHandle>(null);
  const { bank, handleAfterFill } = useChipBank(
    ['forward', 'hearing', 'looking'],
    () => handle.current,
  );
  return (
    <>
      <GlobalJointSentence
        ref={handle}
        content="I'm _ _ to _ from you."
        rightSentence="looking forward hearing"
        handleAfterFill={handleAfterFill}
      />
      {bank}
    </>
  );
}
