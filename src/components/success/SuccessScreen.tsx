import { StatusBar } from 'expo-status-bar';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioH, ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { GlobalButton } from '../buttons/GlobalButton';
import { BrokenPage } from '../failures/BrokenPage';
import { GlobalErrorBoundries } from '../failures/GlobalErrorBoundries';
import { ElementAnimation } from '../graphics/ElementAnimation';
import { GlobalLookupHighlightText } from '../markup/GlobalLookupHighlightText';
import { Text } from '../Text';

interface Props {
  title?: string;
  /** The text below the title. It may contain markup. */
  description?: string;
  /** The button's text. */
  wayOn: string;
  isBusy?: boolean;
  onPress: () => void;
}

function Success({ title, description, wayOn, isBusy, onPress }: Props) {
  const [isTitleDone, setTitleDone] = useState(false);
  const [isDescriptionDone, setDescriptionDone] = useState(false);
  const insets = useSafeAreaPadding({ top: 0 });

  return (
    <View style={[styles.screen, insets]}>
      <StatusBar style="light" />
      <ScrollView bounces={false} showsVerticalScrollIndicator={false}>
        <Image source={Images.img_success} style={styles.picture} contentFit="cover" />
        <View style={styles.texts}>
          <ElementAnimation delay={400} duration={500} onAnimationDone={() => setTitleDone(true)}>
            <Text accessibilityRole="header" size={40} weight="bold" style={styles.title}>
              {title}
            </Text>
          </ElementAnimation>
          <ElementAnimation
            isShow={isTitleDone}
            duration={500}
            onAnimationDone={() => setDescriptionDone(true)}
          >
            <GlobalLookupHighlightText size={16} style={styles.description} customLookup={LOOKUP}>
              {description}
            </GlobalLookupHighlightText>
          </ElementAnimation>
        </View>
      </ScrollView>
      <ElementAnimation isShow={isDescriptionDone} duration={400} containerStyle={styles.footer}>
        <GlobalButton
          isLinear
          useShadow
          text={wayOn}
          isLoading={isBusy}
          containerStyle={styles.button}
          onPress={onPress}
        />
      </ElementAnimation>
    </View>
  );
}

/**
 * A screen that shows what the learner has achieved. The title, the text and the button appear one after
 * another.
 */
export const SuccessScreen = (props: Props) => (
  <GlobalErrorBoundries fallBackComponent={BrokenPage}>
    <Success {...props} />
  </GlobalErrorBoundries>
);

const LOOKUP = { JadeGreen: { ...Fonts.BeVietnamProBold, color: CommonColors.jade_green1 } };

/** The width of the picture's frame divided by its height. */
const PICTURE_RATIO = 750 / 658;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  picture: { width: '100%', aspectRatio: PICTURE_RATIO },
  texts: { padding: ratioW(24), gap: ratioH(16) },
  title: {
    // Without this padding, the last word of a title could be alone on its line.
    paddingHorizontal: ratioW(24),
    lineHeight: ratioW(50),
    textAlign: 'center',
    color: CommonColors.text1,
  },
  description: { lineHeight: ratioW(26), textAlign: 'center', color: CommonColors.text2 },
  footer: { paddingHorizontal: ratioW(24), paddingVertical: ratioH(16) },
  button: { width: '100%' },
});
