import { useEffect, useState } from 'react';
import { StyleSheet, Vibration, View } from 'react-native';

import { AnimationRegistry } from '#/assets/animations';
import { GlobalButton } from '#/components/buttons/GlobalButton';
import { ElementAnimation } from '#/components/graphics/ElementAnimation';
import { Scene } from '#/components/graphics/Scene';
import { Pressable } from '#/components/Pressable';
import { screen } from '#/components/screen';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { useWayOn } from '#/features/course/retention/way-on';
import { useBackPress } from '#/hooks/back-press';
import { trackingScreen, trackingUserEngagement, trackPress } from '#/services/tracking';
import { ratioW } from '#/theme/scale';
import { useNavPadding } from '#/theme/sizes';

const SCREEN = 'welcome_back';

/** Welcomes a learner back after a pause. The way on appears after a high five. */
function ComebackScreen() {
  const [openedAt] = useState(Date.now);
  const [isClapping, setClapping] = useState(false);
  const [hasClapped, setClapped] = useState(false);
  const paddingTop = useNavPadding() + ratioW(26);
  const leave = useWayOn({}, ['retentionSummaryBottle']);
  useBackPress(leave);

  useEffect(() => {
    trackingScreen(SCREEN);
    // Preloads the animation, so that the hands meet as soon as the learner presses. If it can't be loaded,
    // the way on appears without a high five.
    AnimationRegistry.high_five().catch(() => setClapped(true));
  }, []);

  function clap() {
    setClapping(true);
    setClapped(true);
    trackPress(SCREEN, 'high_five');
    trackingUserEngagement({ engagement_time_msec_welcome: Date.now() - openedAt });
    Vibration.vibrate();
  }

  function goOn() {
    trackPress(SCREEN, 'next');
    leave();
  }

  return (
    <View style={styles.screen}>
      <Scene source={AnimationRegistry.hand_raised} ground="#FFEBDD" />
      {isClapping && (
        <Scene
          source={AnimationRegistry.high_five}
          loop={false}
          onFinish={() => setClapping(false)}
        />
      )}
      <Text
        accessibilityRole="header"
        size={24}
        weight="semibold"
        style={[styles.title, { marginTop: paddingTop }]}
      >
        {hasClapped ? 'Mừng bạn quay lại!' : 'Đập tay với Quibo nào!'}
      </Text>
      <Pressable
        label="Đập tay"
        activeOpacity={1}
        disabled={isClapping}
        style={styles.hand}
        onPress={clap}
      />
      {hasClapped && (
        <ElementAnimation isShow containerStyle={styles.footer}>
          <GlobalButton
            isLinear
            text="Vào học thôi"
            borderRadius={ratioW(16)}
            containerStyle={styles.button}
            onPress={goOn}
          />
        </ElementAnimation>
      )}
    </View>
  );
}

export default screen(SCREEN_NAME.COMEBACK_SCREEN, ComebackScreen);

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center' },
  title: { width: ratioW(300), textAlign: 'center' },
  hand: {
    position: 'absolute',
    left: ratioW(242),
    bottom: ratioW(267),
    width: ratioW(110),
    height: ratioW(110),
  },
  footer: { position: 'absolute', bottom: ratioW(48), width: '90%' },
  button: { width: '100%', height: ratioW(52) },
});
