import { Asset } from 'expo-asset';
import { useRef, useState } from 'react';

import { Images } from '#/assets/images';
import { useSelector } from '#/store/selectors';

import { GlobalButton } from '../buttons/GlobalButton';
import { Text } from '../Text';
import { GlobalModalFunFact, type GlobalModalFunFactHandle } from './GlobalModalFunFact';

const picture = Asset.fromModule(Images.img_success as number).uri;

const FACT =
  'Từ "hello" chỉ phổ biến từ khi có điện thoại. Trước đó, người ta chào nhau bằng "good day".';

export default function GlobalModalFunFactDemo() {
  const card = useRef<GlobalModalFunFactHandle>(null);
  const [words, setWords] = useState(1);
  const isPaused = useSelector(({ app }) => app.isModalShow);
  return (
    <>
      <Text>
        Từ thứ {words}, âm thanh {isPaused ? 'tạm nghỉ' : 'đang phát'}
      </Text>
      <GlobalButton
        isLinear
        text="Xem chuyện vui"
        onPress={() => card.current?.handleShow(undefined, FACT, picture)}
      />
      <GlobalButton
        isLinear
        text="Chuyện dài"
        onPress={() => card.current?.handleShow('Bạn có biết?', FACT.repeat(12), picture)}
      />
      <GlobalButton
        isLinear
        text="Chỉ có tiêu đề"
        onPress={() => card.current?.handleShow('Nghỉ một chút nhé!')}
      />
      <GlobalModalFunFact ref={card} handleStop={() => setWords(words + 1)} />
    </>
  );
}
