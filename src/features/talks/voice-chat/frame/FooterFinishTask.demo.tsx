import { useRef } from 'react';
import { View } from 'react-native';
import { useSharedValue, withTiming } from 'react-native-reanimated';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { AIChatHeader } from './AIChatHeader';
import { ButtonSuggest } from './ButtonSuggest';
import { FooterFinishTask } from './FooterFinishTask';
import { ModalFinish, type ModalFinishHandle } from './ModalFinish';

/** Shows the footer together with the header, the hint buttons and the sheet that asks whether to leave. */
export default function FooterFinishTaskDemo() {
  const question = useRef<ModalFinishHandle>(null);
  const entrance = useSharedValue(0);
  const run = (to: number) => entrance.set(withTiming(to, { duration: 1000 }));

  return (
    <>
      <View
        style={{
          height: ratioW(560),
          flexDirection: 'row',
          flexWrap: 'wrap',
          gap: 16,
          padding: ratioW(80),
          overflow: 'hidden',
          backgroundColor: CommonColors.black,
        }}
      >
        <AIChatHeader onPress={() => question.current?.handleUpdateVisible(true)} />
        {[true, false].map((isButtonType) =>
          [true, false].map((isSuggested) => (
            <ButtonSuggest
              key={`${isButtonType} ${isSuggested}`}
              isButtonType={isButtonType}
              isSuggested={isSuggested}
              onPress={() => {}}
            />
          )),
        )}
        <FooterFinishTask timingAnimation={entrance} onFinish={() => run(0)} />
      </View>
      <GlobalButton isLinear text="Kết thúc" onPress={() => run(1)} />
      <ModalFinish ref={question} handleFinish={() => run(1)} />
    </>
  );
}
