import { useEffect, useState } from 'react';
import { StyleSheet, Vibration, View } from 'react-native';

import { AnimationRegistry } from '#/assets/animations';
import { Sounds } from '#/assets/sounds';
import { Gradient } from '#/components/graphics/Gradient';
import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { useLeadOn } from '#/hooks/lead-on';
import { playAudio } from '#/media/global-audio';
import { AnimationPlayer } from '#/platform/drawing/animation-player';
import { setRoot } from '#/services/navigation';
import { trackingScreen, trackPress } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

const SCREEN = 'banner_custom';
const VIBRATION_MS = 140;

/**
 * A bar that invites the learner to make a lesson of their own. When pressed, it shows a burst of stars and
 * then opens the screen for that.
 */
export function NewLearnContinue() {
  const [isPressed, setPressed] = useState(false);
  const [hasFlown, setFlown] = useState(false);
  useLeadOn(hasFlown, () => setRoot(SCREEN_NAME.CREATE_OWN_LESSON_SCREEN));

  useEffect(() => {
    trackingScreen(SCREEN);
    // Preloads the stars, so that they appear as soon as the bar is pressed.
    AnimationRegistry.star_burst().catch(() => {});
  }, []);

  function handlePressBanner() {
    setPressed(true);
    playAudio(Sounds.next_exam_test);
    Vibration.vibrate(VIBRATION_MS);
    trackPress(SCREEN, 'start_custom');
  }

  return (
    <Pressable activeOpacity={0.9} disabled={isPressed} onPress={handlePressBanner}>
      <Gradient
        colors={[CommonColors.jade_green, CommonColors.jade_green1]}
        angle={286}
        locations={[0.25, 0.95]}
        style={styles.bar}
      >
        <View style={styles.peephole}>
          <View style={styles.badge}>
            <AnimationPlayer source={AnimationRegistry.plan_nhe} style={styles.cook} />
          </View>
        </View>
        <Text size={14} weight="semibold" style={styles.text}>
          Tự tạo bài học dành riêng cho bạn
        </Text>
        <View>
          <View style={[styles.button, isPressed && styles.pressed]}>
            <Icon name="play" filled size={ratioW(20)} color={CommonColors.white} />
          </View>
          {isPressed && (
            <AnimationPlayer
              source={AnimationRegistry.star_burst}
              loop={false}
              style={styles.stars}
              onFinish={() => setFlown(true)}
            />
          )}
        </View>
      </Gradient>
    </Pressable>
  );
}

const BADGE = ratioW(90);
/** How far the badge sticks out above the bar. */
const LOOKOUT = ratioW(8);
const BUTTON = ratioW(48);
const STARS = { width: ratioW(129), height: ratioW(98) };

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(12),
    height: ratioW(70),
    paddingLeft: ratioW(8) + BADGE + ratioW(12),
    paddingRight: ratioW(24),
  },
  peephole: {
    position: 'absolute',
    left: ratioW(8),
    top: -LOOKOUT,
    bottom: 0,
    width: BADGE,
    overflow: 'hidden',
  },
  badge: {
    width: BADGE,
    height: BADGE,
    borderRadius: BADGE / 2,
    alignItems: 'center',
    overflow: 'hidden',
    backgroundColor: '#00A598',
    transform: [{ rotate: '-9deg' }],
  },
  cook: { width: (BADGE * 375) / 130, height: BADGE },
  text: { flex: 1, lineHeight: ratioW(20), color: CommonColors.white },
  button: {
    width: BUTTON,
    height: BUTTON,
    borderRadius: BUTTON / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.orange,
    boxShadow: `0 ${ratioW(4)}px 0 ${CommonColors.orange14}`,
  },
  pressed: {
    backgroundColor: CommonColors.orange14,
    boxShadow: 'none',
    transform: [{ translateY: ratioW(4) }],
  },
  stars: {
    position: 'absolute',
    left: (BUTTON - STARS.width) / 2,
    top: (BUTTON - STARS.height) / 2,
    ...STARS,
  },
});
