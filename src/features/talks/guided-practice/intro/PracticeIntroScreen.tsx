import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { Image } from '#/platform/drawing/image';
import { trackingScreen, trackPress } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import type { PracticePageProps } from '../page';
import { Pictures } from '../pictures';

export interface PracticeIntro {
  title?: string;
  description?: string;
}

const TRACKED_AS: Partial<Record<string, string>> = {
  'luyện phản xạ': SCREEN_TRACKING.DELI_PRACTICE_FLUENCY,
  'luyện nghe': SCREEN_TRACKING.DELI_PRACTICE_LIS,
};

/** Introduces the next exercise. */
export function PracticeIntroScreen({ data, handleNext }: PracticePageProps<PracticeIntro>) {
  const { title = '', description } = data;
  const screen = TRACKED_AS[title.toLowerCase()] ?? SCREEN_TRACKING.DELI_PRACTICE_STORY;
  const { paddingBottom } = useSafeAreaPadding();
  useEffect(() => trackingScreen(screen), [screen]);

  return (
    <View style={styles.page}>
      <ScrollView bounces={false}>
        <Image source={Pictures.img_practice_intro} style={styles.picture} />
        <View style={styles.texts}>
          <Text accessibilityRole="header" size={36} weight="semibold" style={styles.title}>
            {title}
          </Text>
          <Text size={16} style={styles.description}>
            {description}
          </Text>
        </View>
      </ScrollView>
      <GlobalButton
        isLinear
        text="Bắt đầu"
        borderRadius={ratioW(16)}
        containerStyle={[styles.start, { marginBottom: paddingBottom + ratioW(24) }]}
        onPress={() => {
          handleNext();
          trackPress(screen, `start_${screen}`);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: CommonColors.white },
  picture: { width: '100%', aspectRatio: 375 / 274 },
  texts: { paddingHorizontal: ratioW(16) },
  title: { lineHeight: ratioW(72), color: '#263238' },
  description: { lineHeight: ratioW(24), color: CommonColors.text7 },
  start: { alignSelf: 'center', width: ratioW(343), marginTop: ratioW(8) },
});
