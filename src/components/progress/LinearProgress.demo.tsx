import { useState } from 'react';

import { ratioW } from '#/theme/scale';

import { GlobalButton } from '../buttons/GlobalButton';
import { Text } from '../Text';
import { LinearProgress } from './LinearProgress';

export default function LinearProgressDemo() {
  const [step, setStep] = useState(1);
  const progress = (step / 5) * 100;
  return (
    <>
      <Text>Bước {step} trong 5</Text>
      <LinearProgress
        isGradient
        progress={progress}
        animationConfig={{ duration: 1000 }}
        height={ratioW(4)}
        width="100%"
        unfilledColor="#E2E9FE"
      />
      <LinearProgress progress={progress} height={12} />
      <LinearProgress progress={progress} height={12} startFromLeft={false} />
      <LinearProgress progress={progress} height={12} animationType="spring" borderWidth={1} />
      <Text>Không biết tiến độ, rồi bài chưa có bước nào</Text>
      <LinearProgress />
      <LinearProgress progress={0 / 0} />
      <GlobalButton isLinear text="Bước tiếp" onPress={() => setStep(step === 5 ? 0 : step + 1)} />
    </>
  );
}
