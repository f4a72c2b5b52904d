import { useRef, useState } from 'react';
import { View } from 'react-native';

import { CommonSize } from '#/theme/sizes';

import { GlobalButton } from '../buttons/GlobalButton';
import { Text } from '../Text';
import { GlobalLine, type GlobalLineHandle } from './GlobalLine';

export default function GlobalLineDemo() {
  const line = useRef<GlobalLineHandle>(null);
  const [length, setLength] = useState(5);
  const [told, setTold] = useState('phần 1');

  const move = (action: (handle: GlobalLineHandle) => void) => {
    if (!line.current) return;
    action(line.current);
    setTold(`phần ${line.current.getIndexNow()}${line.current.isLast() ? ', phần cuối' : ''}`);
  };

  return (
    <View
      style={{ width: CommonSize.srcWidth, alignSelf: 'center', alignItems: 'center', gap: 16 }}
    >
      <GlobalLine ref={line} length={length} />
      <Text>
        {told} trên {length}
      </Text>
      <GlobalButton isLinear text="Tiếp" onPress={() => move((handle) => handle.onNext())} />
      <GlobalButton isLinear text="Về phần 2" onPress={() => move((handle) => handle.onNext(2))} />
      <GlobalButton
        isLinear
        text="Thêm 2 phần"
        onPress={() => move((handle) => handle.onNextAddIndex(2))}
      />
      <GlobalButton
        isLinear
        text="Đổi thành 10 phần"
        onPress={() => setLength(length === 5 ? 10 : 5)}
      />
    </View>
  );
}
