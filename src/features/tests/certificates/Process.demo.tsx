import { useState } from 'react';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';

import { Process } from './Process';

const STEPS = [45, 100, 0, 12];

export default function ProcessDemo() {
  const [step, setStep] = useState(0);
  const progress = STEPS[step % STEPS.length] ?? 0;
  return (
    <>
      <Process data={{ progress }} />
      <Text>{progress}%</Text>
      <GlobalButton isLinear text="Đổi" onPress={() => setStep(step + 1)} />
    </>
  );
}
