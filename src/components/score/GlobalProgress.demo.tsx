/*
 * Moves two bars with one shared percentage and counts how often the first bar reports the end of
 * a move.
 */
import { useState } from 'react';

import { GlobalButton } from '../buttons/GlobalButton';
import { Text } from '../Text';
import { GlobalProgress } from './GlobalProgress';

export default function GlobalProgressDemo() {
  // Each press adds 30 and wraps at 110: 50, 80, 0, 30. The values stay multiples of 10, so none
  // exceeds 100.
  const [progress, setProgress] = useState(50);
  const [arrivals, setArrivals] = useState(0);
  return (
    <>
      <GlobalProgress progress={progress} onCompletion={() => setArrivals((count) => count + 1)} />
      <GlobalProgress
        progress={progress}
        widthProgress={300}
        height={8}
        colors={['#FFB14A', '#FF7043', '#FF7043']}
      />
      <Text>
        {progress}%, đã đến nơi {arrivals} lần
      </Text>
      <GlobalButton isLinear text="Đổi" onPress={() => setProgress((progress + 30) % 110)} />
    </>
  );
}
