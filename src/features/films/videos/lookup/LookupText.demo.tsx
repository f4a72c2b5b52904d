import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { YellowInfoToast, type YellowInfoToastHandle } from '../YellowInfoToast';
import { LookupText } from './LookupText';

const SCORES = [
  { word: 'two', score: 0.4 },
  { word: 'coffees', score: 0.749 },
  { word: 'please', score: 0.75 },
];

export default function LookupTextDemo() {
  const toast = useRef<YellowInfoToastHandle>(null);
  const [isPaused, setPaused] = useState(false);
  const [hasTip, setTip] = useState(true);
  const hosted = {
    changePause: setPaused,
    onError: (message: string) => toast.current?.show(message, 3000),
  };
  return (
    <View style={styles.page}>
      <Text>{isPaused ? 'Video đang dừng' : 'Video đang phát'}</Text>
      <LookupText {...hosted} showTooltip={hasTip} onCloseTooltip={() => setTip(false)}>
        I like coffee, and my friend likes "coffee," too.
      </LookupText>
      <LookupText {...hosted} alignTextCenter singleTextStyle={styles.large}>
        {'Would you like a <underline>cup of tea</underline>, <b>Zyx</b>?'}
      </LookupText>
      <LookupText
        {...hosted}
        resultData={SCORES}
        wordStress={['You', 'coffees', 'please']}
        wordStressStyle={styles.stressed}
      >
        You’re next! Two coffees, please!
      </LookupText>
      <View style={styles.dark}>
        <LookupText
          {...hosted}
          textBgColor="rgba(255, 255, 255, 0.1)"
          singleTextStyle={{ color: CommonColors.white }}
        >
          Good morning on a dark card
        </LookupText>
      </View>
      <LookupText {...hosted} disabled>
        Nobody looks these words up.
      </LookupText>
      <YellowInfoToast ref={toast} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: ratioW(16) },
  large: { fontSize: ratioW(20) },
  stressed: { textDecorationLine: 'underline' },
  dark: { padding: ratioW(16), backgroundColor: CommonColors.black },
});
