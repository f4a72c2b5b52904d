import { StatusBar } from 'expo-status-bar';
import { StyleSheet, View } from 'react-native';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Staged, useTimeline } from '#/components/graphics/Staged';
import { screen } from '#/components/screen';
import { Text } from '#/components/Text';
import { SCREEN_NAME, type RouteName } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { useLearnHome } from '#/features/course/learn-feed/learn-home';
import { useLeaveOnce } from '#/hooks/leave-once';
import { Image } from '#/platform/drawing/image';
import { replace } from '#/services/navigation';
import { trackPress } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { Pictures } from '../pictures';

const ENTRANCE_MS = 1300;
/** How far the texts and the button rise as they appear, in points. */
const RISE = ratioW(20);

/** Presents a new learner's reward for their first lesson: a road of their own. */
function CreateRouteScreen({ data }: { data?: object }) {
  const next: { toScreen?: RouteName } = data ?? {};
  const goHome = useLearnHome();
  const insets = useSafeAreaPadding();
  const [time] = useTimeline({ length: 1, duration: ENTRANCE_MS });
  const popping = useAnimatedStyle(() => ({
    transform: [
      { scale: interpolate(time.value, [0, 0.2, 0.4, 0.65, 1], [0.2, 1.15, 1.15, 1, 1]) },
    ],
  }));

  const goOn = useLeaveOnce(() => {
    if (next.toScreen) replace(next.toScreen, { ...next });
    else goHome();
    trackPress(SCREEN_TRACKING.CREATE_ROUTE_SCREEN, 'bat_dau_tao_lo_trinh');
  });

  return (
    <View style={[styles.screen, insets]}>
      <StatusBar style="light" />
      <Image source={Pictures.img_bg_splash} style={styles.background} contentFit="cover" />
      <View style={styles.reward}>
        <Animated.View style={[styles.gift, popping]}>
          <Image source={Pictures.img_gift} style={styles.picture} contentFit="contain" />
        </Animated.View>
        <Staged time={time} from={0.3} to={0.6} y={RISE} style={styles.texts}>
          <Text size={12} weight="bold" style={styles.above}>
            PHẦN THƯỞNG CỦA BẠN
          </Text>
          <Text accessibilityRole="header" size={24} weight="semibold" style={styles.title}>
            Lộ trình cá nhân
          </Text>
          <Text size={16} style={styles.description}>
            Học tiếng Anh theo lộ trình thông minh dành riêng cho bạn
          </Text>
        </Staged>
      </View>
      <Staged time={time} from={0.8} to={0.95} y={RISE} style={styles.footer}>
        <GlobalButton isLinear text="Tạo lộ trình ngay" onPress={goOn} />
      </Staged>
    </View>
  );
}

export default screen(SCREEN_NAME.CREATE_ROUTE_SCREEN, CreateRouteScreen);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.blue1 },
  background: { ...StyleSheet.absoluteFill },
  reward: { flex: 1, justifyContent: 'center' },
  gift: { flexShrink: 1, width: '100%', height: ratioW(300) },
  picture: { flex: 1 },
  texts: { alignItems: 'center', gap: ratioH(8), paddingHorizontal: ratioW(32) },
  above: { letterSpacing: 1, color: CommonColors.yellow },
  title: { lineHeight: ratioW(32), color: CommonColors.white },
  description: { lineHeight: ratioW(24), textAlign: 'center', color: CommonColors.white },
  footer: { alignItems: 'center', paddingBottom: ratioH(40) },
});
