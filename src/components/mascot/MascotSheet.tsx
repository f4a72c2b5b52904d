import { StatusBar } from 'expo-status-bar';
import { useState, type ReactNode } from 'react';
import {
  StyleSheet,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { Images } from '#/assets/images';
import { Image, type ImageSource } from '#/platform/drawing/image';
import { KeyboardRoom } from '#/platform/input/keyboard-room';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { Text } from '../Text';
import { breathing } from './breathing';

interface Props {
  /** The picture behind everything, which fills the screen. */
  background: ImageSourcePropType;
  isVeiled?: boolean;
  /**
   * The speaker's picture: an address or a bundled picture. Quibo is shown if there is none, or if it can't
   * be loaded.
   */
  speaker?: string | ImageSourcePropType;
  /** What the speaker says, in a speech bubble. Without it there is no bubble. */
  speech?: ReactNode;
  /** Shown at the top of the screen, for example a close button. */
  header?: ReactNode;
  /**
   * How far the speaker is from the top, in points. If it is set, the sheet fills the rest of the screen.
   * Otherwise the sheet is as high as its content.
   */
  speakerTop?: number;
  sheetStyle?: StyleProp<ViewStyle>;
  /** The content of the white sheet. Long content must bring its own scroll view. */
  children?: ReactNode;
}

/** A screen on which Quibo, or another speaker, talks above a white sheet with the screen's content. */
export function MascotSheet({
  background,
  isVeiled = false,
  speaker,
  speech,
  header,
  speakerTop,
  sheetStyle,
  children,
}: Props) {
  const { paddingTop, paddingBottom } = useSafeAreaPadding();
  const isPinned = speakerTop !== undefined;
  const isStill = useReducedMotion();
  const [missing, setMissing] = useState<Props['speaker']>();
  const found = speaker && speaker !== missing ? speaker : Images.img_lumora;
  const picture = typeof found === 'string' ? { uri: found } : (found as ImageSource);

  return (
    <View style={styles.screen}>
      <StatusBar style="light" />
      <Image source={background} style={styles.background} contentFit="cover" />
      {isVeiled && <View style={[styles.background, styles.veil]} />}
      <KeyboardRoom style={styles.room}>
        <View style={[styles.header, isPinned && styles.over, { paddingTop }]}>{header}</View>
        <View style={[styles.speaker, isPinned ? { marginTop: speakerTop } : styles.above]}>
          <Animated.View style={[styles.place, !isStill && breathing]}>
            <Image
              source={picture}
              style={styles.picture}
              contentFit="contain"
              onError={() => setMissing(speaker)}
            />
          </Animated.View>
          <View accessibilityLiveRegion="polite" style={styles.beside}>
            <View style={styles.sky} />
            {!!speech && (
              <Animated.View style={[styles.bubble, !isStill && popping]}>
                <View style={styles.tail} />
                {typeof speech === 'string' ? (
                  <Text size={16} style={styles.speech}>
                    {speech}
                  </Text>
                ) : (
                  speech
                )}
              </Animated.View>
            )}
            <View style={styles.lift} />
          </View>
        </View>
        <View style={[styles.sheet, isPinned && styles.rest, { paddingBottom }, sheetStyle]}>
          {children}
        </View>
      </KeyboardRoom>
    </View>
  );
}

/**
 * The width and height of the speaker's picture. On a short screen the picture shrinks, to make room for the
 * sheet.
 */
const SIDE = ratioW(185);

/** Makes the bubble pop out of the speaker's mouth. */
const popping = {
  transformOrigin: 'bottom left',
  animationName: { from: { opacity: 0, transform: [{ scale: 0.7 }] } },
  animationDuration: 180,
  animationTimingFunction: 'ease-out',
} as const;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.blue1 },
  background: { ...StyleSheet.absoluteFill },
  veil: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  room: { flex: 1 },
  header: { zIndex: 1 },
  over: { position: 'absolute', top: 0, left: 0, right: 0 },
  // The area with the speaker and the bubble. It grows with the speech, and the sheet can't squeeze it.
  speaker: { minHeight: SIDE, paddingLeft: SIDE - ratioW(32), paddingRight: ratioW(16) },
  above: { flexGrow: 1, minHeight: ratioH(120) },
  place: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    width: SIDE,
    height: '100%',
    maxHeight: SIDE,
  },
  picture: { flex: 1 },
  beside: { flexGrow: 1, alignItems: 'flex-start' },
  sky: { flexGrow: 1 },
  // The space between the bubble and the sheet. It shrinks if the screen is short.
  lift: { flexGrow: 1000, minHeight: ratioW(20), maxHeight: ratioW(72) },
  bubble: {
    maxWidth: ratioW(204),
    paddingVertical: ratioW(12),
    paddingHorizontal: ratioW(16),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
  },
  tail: {
    position: 'absolute',
    bottom: -ratioW(6),
    left: ratioW(24),
    width: ratioW(14),
    height: ratioW(14),
    borderRadius: ratioW(2),
    backgroundColor: CommonColors.white,
    transform: [{ rotate: '45deg' }],
  },
  speech: { lineHeight: ratioW(24), color: CommonColors.text1 },
  sheet: {
    flexShrink: 1,
    borderTopLeftRadius: ratioW(24),
    borderTopRightRadius: ratioW(24),
    overflow: 'hidden',
    backgroundColor: CommonColors.white,
  },
  rest: { flex: 1 },
});
