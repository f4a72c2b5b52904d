import {
  StyleSheet,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

import { Images } from '#/assets/images';
import { Staged } from '#/components/graphics/Staged';
import { screen } from '#/components/screen';
import { Text } from '#/components/Text';
import { MODAL_NAME } from '#/constants/route-names';
import { Image, type ImageSource } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { isIphoneX, ratioH, ratioW } from '#/theme/scale';

import { useStepScreen, type StepScreenParams } from '../step-screen';
import { Pictures } from './pictures';
import { StagedScreen } from './StagedScreen';

/** Explains why speaking aloud matters. */
function DoYouKnowScreen(step: StepScreenParams<object>) {
  const { goOn } = useStepScreen(step);

  return (
    <StagedScreen stages={8} onNext={goOn}>
      {(time) => (
        <View style={styles.content}>
          <Rising time={time} stage={1} style={styles.header}>
            <Image source={Images.avatar_default} style={styles.mascot} />
            <Text accessibilityRole="header" size={24} weight="bold" style={styles.text}>
              Bạn có biết?
            </Text>
          </Rising>
          <Line time={time} stage={2} text="Dù bạn xem" />
          <Drawing time={time} stage={3} source={Pictures.img_watching} />
          <Line time={time} stage={4} text="Hay là đọc" />
          <Drawing time={time} stage={5} source={Pictures.img_reading} />
          <Line time={time} stage={6} text="bạn vẫn không thể nói được tiếng Anh nếu bạn không" />
          <Rising time={time} stage={7}>
            <Text size={40} weight="bold" style={styles.point}>
              Mở miệng nói thành tiếng{' '}
            </Text>
          </Rising>
        </View>
      )}
    </StagedScreen>
  );
}

export default screen(MODAL_NAME.DO_YOU_KNOW_SCREEN, DoYouKnowScreen);

interface StageProps {
  time: SharedValue<number>;
  /** The stage in which the element appears, counted from 1. */
  stage: number;
}

const Rising = ({
  stage,
  ...props
}: StageProps & { style?: StyleProp<ViewStyle>; children: React.ReactNode }) => (
  <Staged from={stage - 1} to={stage} y={24} {...props} />
);

const Line = ({ text, ...props }: StageProps & { text: string }) => (
  <Rising {...props} style={styles.line}>
    <Text size={20} weight="bold" style={styles.text}>
      {text}
    </Text>
  </Rising>
);

const Drawing = ({ source, ...props }: StageProps & { source: ImageSourcePropType }) => (
  <Rising {...props} style={styles.place}>
    <Image source={source as ImageSource} style={styles.drawing} contentFit="contain" />
  </Rising>
);

const styles = StyleSheet.create({
  content: {
    flex: 1,
    alignItems: 'center',
    paddingTop: ratioW(isIphoneX() ? 84 : 34),
    paddingHorizontal: ratioW(24),
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: ratioW(12) },
  mascot: { width: ratioW(64), height: ratioW(64) },
  line: { marginTop: ratioH(26) },
  text: { lineHeight: ratioW(28), color: CommonColors.white01, textAlign: 'center' },
  // On a short screen, the drawings shrink to make room for the texts.
  place: { flexShrink: 1, marginTop: ratioH(12), height: ratioW(110), width: ratioW(160) },
  drawing: { flex: 1 },
  point: {
    marginTop: ratioH(12),
    lineHeight: ratioW(48),
    color: '#25D0A3',
    textAlign: 'center',
  },
});
