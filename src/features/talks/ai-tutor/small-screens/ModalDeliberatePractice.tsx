import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Pressable } from '#/components/Pressable';
import { screen } from '#/components/screen';
import { Text } from '#/components/Text';
import { MODAL_NAME, SCREEN_NAME } from '#/constants/route-names';
import { useLeaveOnce } from '#/hooks/leave-once';
import { Image } from '#/platform/drawing/image';
import { goBack, replace } from '#/services/navigation';
import { trackingScreen, trackPress } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';
import { absoluteStyle } from '#/theme/sizes';

import type { DeliberatePracticeInvitation } from '../situations';

const TRACKED_AS = 'pop_up_deli_practice';

/** Invites the learner to a lesson of guided practice. It opens above the current screen. */
function ModalDeliberatePractice({ data = {} }: { data?: DeliberatePracticeInvitation }) {
  const { title, description, lesson = {} } = data;
  useEffect(() => trackingScreen(TRACKED_AS), []);

  const leave = useLeaveOnce(goBack);
  const start = useLeaveOnce(() => {
    trackPress(TRACKED_AS, 'start_popup_deli_now');
    replace(SCREEN_NAME.PRACTICE_STACK, { data: lesson });
  });

  return (
    <View style={styles.screen}>
      <Pressable
        label="Đóng"
        focusable={false}
        activeOpacity={1}
        style={styles.dimmed}
        onPress={leave}
      />
      <View accessibilityViewIsModal style={styles.card}>
        {!!lesson.thumbnail && (
          <Image source={lesson.thumbnail} contentFit="contain" style={styles.picture} />
        )}
        <Text accessibilityRole="header" size={20} weight="semibold" style={styles.title}>
          {title}
        </Text>
        <Text size={16} style={styles.description}>
          {description}
        </Text>
        <GlobalButton
          isLinear
          text="Trải nghiệm ngay"
          borderRadius={ratioW(16)}
          containerStyle={styles.start}
          onPress={start}
        />
        <GlobalButton text="Để sau" textStyle={styles.later} onPress={leave} />
      </View>
    </View>
  );
}

export default screen(MODAL_NAME.MODAL_DELIBERATE_PRACTICE, ModalDeliberatePractice);

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  dimmed: { position: 'absolute', ...absoluteStyle, backgroundColor: '#00000080' },
  card: {
    alignItems: 'center',
    width: ratioW(343),
    padding: ratioW(24),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
  },
  picture: { width: ratioW(79), height: ratioW(80), marginBottom: ratioW(16) },
  title: { color: CommonColors.text6, textAlign: 'center' },
  description: { marginTop: ratioW(8), color: CommonColors.text7, textAlign: 'center' },
  start: { marginTop: ratioW(16) },
  later: { ...Fonts.BeVietnamProSemiBold, color: '#546E7A' },
});
