import { useRef } from 'react';
import { View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { showSuccess } from '#/components/toasts/toast-facade';

import { ModalPratice, type PraticeHandle } from './ModalPratice';
import { PracticeButton } from './PracticeButton';

export default function WordReviewDemo() {
  const popup = useRef<PraticeHandle>(null);

  return (
    <View style={{ alignItems: 'center', gap: 24, padding: 16 }}>
      {[1, 24, 120].map((count) => (
        <PracticeButton key={count} numberPractice={count} />
      ))}
      <GlobalButton isLinear text="Vì sao phải ôn?" onPress={() => popup.current?.onShow()} />
      <ModalPratice ref={popup} handleStop={() => showSuccess({ title: 'Đã hiểu' })} />
    </View>
  );
}
