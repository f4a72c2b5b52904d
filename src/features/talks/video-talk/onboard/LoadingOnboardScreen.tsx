import { StatusBar } from 'expo-status-bar';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { FillingBar } from '#/components/progress/FillingBar';
import { screen } from '#/components/screen';
import { leaveScreen } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { useLearnHome } from '#/features/course/learn-feed/learn-home';
import { useLeadOn } from '#/hooks/lead-on';
import { Image } from '#/platform/drawing/image';
import { replace } from '#/services/navigation';
import { trackingScreen, trackPress } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { Pictures } from '../pictures';
import type { LoadingOnboardParams } from '../route-params';

const SCREEN = 'first_video_loading';

/** How long the progress bar takes to fill, in milliseconds. */
const LOADING = 4000;

/** The screen between the first talk and the first lesson. */
function LoadingOnboard({ title, description, suggest_lesson }: LoadingOnboardParams) {
  const [isFull, setFull] = useState(false);
  const goHome = useLearnHome();
  const insets = useSafeAreaPadding();

  useEffect(() => trackingScreen(SCREEN), []);

  useLeadOn(isFull, () => {
    const lesson_id = suggest_lesson?.lesson_id;
    if (lesson_id) replace(SCREEN_NAME.STUDY_SCREEN, { lesson_id, isFromLearnFeed: false });
    else goHome();
  });

  function close() {
    leaveScreen();
    trackPress(SCREEN, 'exit');
  }

  return (
    <View style={[styles.screen, insets]}>
      <StatusBar style="light" />
      <View style={styles.header}>
        <HeaderIcon icon={CLOSE} label="Đóng" onPress={close} />
      </View>
      <View style={styles.body}>
        <Text accessibilityRole="header" size={24} weight="bold" style={styles.text}>
          {title || 'Bài học đầu tiên cho bạn\nđã sẵn sàng'}
        </Text>
        <Image source={Pictures.img_flight} style={styles.picture} contentFit="contain" />
        <Text size={16} style={styles.text}>
          {description || 'Thắt chặt dây an toàn cùng bước đến hành tinh giỏi tiếng Anh bạn nha!'}
        </Text>
      </View>
      <FillingBar duration={LOADING} style={styles.track} onFull={() => setFull(true)} />
    </View>
  );
}

export default screen(SCREEN_NAME.LOADING_ONBOARD_SCREEN, LoadingOnboard);

const CLOSE = <Icon name="x" size={ratioW(24)} color={CommonColors.white} />;

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', backgroundColor: CommonColors.blue1 },
  header: { alignSelf: 'flex-start', padding: ratioW(16) },
  body: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: ratioH(32),
    paddingHorizontal: ratioW(24),
  },
  text: { textAlign: 'center', color: CommonColors.white },
  picture: { flexShrink: 1, width: ratioW(240), height: ratioW(240) },
  track: { width: '90%', marginBottom: ratioH(48) },
});
