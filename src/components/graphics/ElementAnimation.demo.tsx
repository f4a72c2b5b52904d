import { useState } from 'react';

import { GlobalButton } from '../buttons/GlobalButton';
import { Text } from '../Text';
import { ElementAnimation } from './ElementAnimation';

export default function ElementAnimationDemo() {
  const [isShow, setShow] = useState(true);
  const [done, setDone] = useState(0);
  return (
    <>
      <GlobalButton isLinear text={isShow ? 'Ẩn' : 'Hiện'} onPress={() => setShow(!isShow)} />
      <Text>Đã hiện xong {done} lần</Text>
      <ElementAnimation isShow={isShow} onAnimationDone={() => setDone(done + 1)}>
        <Text>Hiện theo nút bấm</Text>
      </ElementAnimation>
      <ElementAnimation delay={1000} duration={600} customValueTranslateY={40}>
        <Text>Hiện sau một giây, từ xa hơn</Text>
      </ElementAnimation>
    </>
  );
}
