import { ScrollView, StyleSheet, View } from 'react-native';

import { Staged } from '#/components/graphics/Staged';
import { GlobalLookupHighlightText } from '#/components/markup/GlobalLookupHighlightText';
import { screen } from '#/components/screen';
import { Text } from '#/components/Text';
import { MODAL_NAME } from '#/constants/route-names';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { useStepScreen, type StepScreenParams } from '../step-screen';
import { StagedScreen } from './StagedScreen';

interface Portrait {
  image: string;
  title: string;
  /** May contain markup. */
  description: string;
}

/** A break in the lesson that tells a person's story. */
function SelvanScreen(step: StepScreenParams<Portrait>) {
  const { content, goOn } = useStepScreen(step);
  const { image, title, description } = content;

  return (
    <StagedScreen stages={4} onNext={goOn}>
      {(time) => (
        <ScrollView style={styles.block} bounces={false} showsVerticalScrollIndicator={false}>
          <View style={styles.row}>
            <Staged time={time} from={0} to={1} x={-100}>
              <Image source={image} style={styles.picture} contentFit="contain" />
            </Staged>
            <Staged time={time} from={1} to={2} x={120} style={styles.title}>
              <Text accessibilityRole="header" size={40} weight="bold" style={styles.titleText}>
                {title}
              </Text>
            </Staged>
          </View>
          <Staged time={time} from={2} to={3} y={24}>
            <GlobalLookupHighlightText size={16} style={styles.description}>
              {description}
            </GlobalLookupHighlightText>
          </Staged>
        </ScrollView>
      )}
    </StagedScreen>
  );
}

export default screen(MODAL_NAME.SELVAN_SCREEN, SelvanScreen);

const styles = StyleSheet.create({
  block: { flex: 1, paddingTop: ratioW(100) },
  row: { flexDirection: 'row', alignItems: 'center' },
  picture: { width: ratioW(217), height: ratioW(246) },
  // Overlaps the picture a little.
  title: { flex: 1, marginLeft: -20 },
  titleText: { lineHeight: ratioW(50), color: CommonColors.white01 },
  description: {
    marginTop: ratioW(24),
    marginHorizontal: ratioW(24),
    lineHeight: ratioW(26),
    color: CommonColors.text4,
  },
});
