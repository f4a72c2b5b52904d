/*
 * Puts a part that can be made to fail inside an error boundary, with a line of text outside that
 * must stay visible.
 */
import { useState } from 'react';

import { GlobalButton } from '../buttons/GlobalButton';
import { Text } from '../Text';
import { BrokenPart } from './BrokenPart';
import { GlobalErrorBoundries } from './GlobalErrorBoundries';

function Part() {
  const [isBroken, setBroken] = useState(false);
  // Thrown while rendering, because error boundaries don't catch errors from press handlers.
  if (isBroken) throw new Error('This part of the screen can no longer be drawn.');
  return <GlobalButton isLinear text="Làm hỏng phần này" onPress={() => setBroken(true)} />;
}

export default function GlobalErrorBoundriesDemo() {
  return (
    <>
      <GlobalErrorBoundries fallBackComponent={BrokenPart}>
        <Part />
      </GlobalErrorBoundries>
      <Text>Phần còn lại của màn hình vẫn ở đây.</Text>
    </>
  );
}
