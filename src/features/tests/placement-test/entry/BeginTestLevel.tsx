import { StatusBar } from 'expo-status-bar';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { GradientText } from '#/components/graphics/GradientText';
import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { useBlockBack } from '#/hooks/back-press';
import { useLeaveOnce } from '#/hooks/leave-once';
import { Image } from '#/platform/drawing/image';
import { navigate, replace } from '#/services/navigation';
import { trackingScreen, trackPress } from '#/services/tracking';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { CommonSize, useSafeAreaPadding } from '#/theme/sizes';

import { Pictures } from '../pictures';

/**
 * The first screen of the placement test. The learner can start the test, or choose their level themselves.
 */
export default function BeginTestLevel() {
  const name = useSelector(
    ({ user }) => user.profile.username || user.profile.name || 'Học viên The Lumora',
  );
  const { paddingBottom } = useSafeAreaPadding();

  useBlockBack();
  useEffect(() => trackingScreen(SCREEN_TRACKING.TEST_INPUT), []);

  const leave = useLeaveOnce((widget: string, goOn: () => void) => {
    trackPress(SCREEN_TRACKING.TEST_INPUT, widget);
    goOn();
  });

  return (
    <View style={[styles.screen, { paddingBottom: paddingBottom + ratioH(16) }]}>
      <StatusBar style="dark" />
      <ScrollView bounces={false} contentContainerStyle={styles.body}>
        <Image source={Pictures.bg_test} style={styles.picture} aria-hidden />
        <View style={styles.label}>
          <Icon name="target" size={ratioW(32)} color={CommonColors.white} />
        </View>
        <View style={styles.time}>
          <Icon name="clock" size={ratioW(16)} color={CommonColors.jade_green1} />
          <GradientText
            size={14}
            weight="semibold"
            colors={[CommonColors.jade_green1, CommonColors.jade_green]}
          >
            5 phút
          </GradientText>
        </View>
        <Text accessibilityRole="header" size={24} weight="bold" style={styles.title}>
          Kiểm tra trình độ
        </Text>
        <Text size={16} style={styles.text}>
          {`Việc đánh giá chính xác trình độ của ${name} sẽ giúp chúng mình xây dựng lộ trình học phù hợp nhất cho ${name} nha!`}
        </Text>
        <Text size={14} style={styles.note}>
          *Dành cho trình độ dưới B1
        </Text>
      </ScrollView>
      <GlobalButton
        isLinear
        text="Bắt đầu"
        containerStyle={styles.button}
        onPress={() => leave('bat_dau_kiem_tra', () => replace(SCREEN_NAME.LEVEL_TEST_SCREEN))}
      />
      <Pressable
        style={styles.link}
        onPress={() => leave('da_biet_trinh_do', () => navigate(SCREEN_NAME.QUESTION_LEVEL))}
      >
        <Text size={14} weight="semibold" style={styles.linkText}>
          Tôi đã biết trình độ của mình
        </Text>
      </Pressable>
    </View>
  );
}

/** How far the picture is moved up on short screens, in points. This cuts off some of its sky. */
const RISE = CommonSize.srcHeight < 780 ? 70 : 0;
const LABEL = ratioW(64);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.blue1 },
  body: { alignItems: 'center', paddingBottom: ratioH(16) },
  picture: { width: ratioW(375), height: ratioW(320), marginTop: -RISE },
  label: {
    width: LABEL,
    height: LABEL,
    marginTop: -LABEL / 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: LABEL / 2,
    borderWidth: ratioW(4),
    borderColor: CommonColors.blue1,
    backgroundColor: CommonColors.orange,
  },
  time: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(6),
    marginTop: ratioH(16),
    paddingVertical: ratioW(6),
    paddingHorizontal: ratioW(12),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
  },
  title: { marginTop: ratioH(16), textAlign: 'center', color: CommonColors.white },
  text: {
    marginTop: ratioH(8),
    paddingHorizontal: ratioW(24),
    lineHeight: ratioW(24),
    textAlign: 'center',
    color: CommonColors.white,
  },
  note: { marginTop: ratioH(12), textAlign: 'center', color: CommonColors.white4 },
  button: { alignSelf: 'center', width: ratioW(327), marginTop: ratioH(8) },
  link: { alignSelf: 'center', marginTop: ratioH(4), padding: ratioW(12) },
  linkText: { color: CommonColors.white, textDecorationLine: 'underline' },
});
