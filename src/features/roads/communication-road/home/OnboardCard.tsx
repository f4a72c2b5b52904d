import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { TapSurface } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import type { OnboardTopic } from '#/features/course/learn-feed/topics';
import { Image } from '#/platform/drawing/image';
import { Ground } from '#/platform/drawing/picture';
import { navigate } from '#/services/navigation';
import { trackPress } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';

/** The card that opens the very first lesson. */
export function OnboardCard({ topic }: { topic: OnboardTopic }) {
  const open = () => {
    trackPress(SCREEN_TRACKING.LEARN_FEED, 'onb_entry');
    navigate(SCREEN_NAME.STUDY_SCREEN, {
      lesson_id: topic.current_lesson?.lesson_id,
      isFromLearnFeed: false,
      isOnboardFlow: true,
    });
  };

  return (
    // A tap anywhere on the card opens the lesson, but screen readers find only the button.
    <TapSurface activeOpacity={0.9} style={styles.place} onPress={open}>
      <View style={styles.card}>
        <Ground source={Pictures.bg_onboard} style={StyleSheet.absoluteFill} />
        <Image source={topic.thumbnail} style={styles.thumbnail} contentFit="contain" />
        <View style={styles.texts}>
          <Text size={10} weight="medium" style={styles.stage}>
            {topic.stage_name?.toUpperCase()}
          </Text>
          <Text numberOfLines={2} size={16} weight="semibold" style={styles.name}>
            {topic.name}
          </Text>
          <GlobalButton
            isLinear
            text={topic.button_text || 'Bắt đầu học'}
            borderRadius={ratioW(32)}
            containerStyle={styles.button}
            wrapBtn={styles.buttonFill}
            textStyle={styles.buttonText}
            numberOfLines={1}
            onPress={open}
          />
        </View>
      </View>
    </TapSurface>
  );
}

const styles = StyleSheet.create({
  place: { alignSelf: 'center', marginVertical: ratioW(16) },
  card: {
    width: ratioW(351),
    height: ratioW(160),
    borderRadius: ratioW(16),
    overflow: 'hidden',
    justifyContent: 'center',
  },
  thumbnail: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: ratioW(154),
    height: ratioW(154),
  },
  texts: { width: ratioW(190), paddingLeft: ratioW(16), gap: ratioW(6) },
  stage: { lineHeight: ratioW(14), letterSpacing: 0.5, color: CommonColors.white },
  name: { lineHeight: ratioW(22), color: CommonColors.white },
  button: { width: ratioW(104), height: ratioW(40), marginTop: ratioW(6) },
  buttonFill: { paddingHorizontal: ratioW(8) },
  buttonText: { ...Fonts.BeVietnamProSemiBold, fontSize: ratioW(14) },
});
