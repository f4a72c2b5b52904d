import { Image, type ImageSource } from 'expo-image';
import { StatusBar } from 'expo-status-bar';
import type { ReactNode } from 'react';
import {
  StyleSheet,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { KeyboardRoom } from '#/platform/input/keyboard-room';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { Text } from '../Text';

interface Props {
  /** Fills the screen. */
  background: ImageSourcePropType;
  isVeiled?: boolean;
  /** The picture of whoever speaks: an address, or a packaged one. */
  speaker?: string | ImageSourcePropType;
  /** What they say, in their bubble. Without it there is no bubble. */
  speech?: ReactNode;
  /** Above all: a way out, a bar of steps. */
  header?: ReactNode;
  /** The speaker stands so far from the top and the sheet takes the rest; else it fits its content. */
  speakerTop?: number;
  sheetStyle?: StyleProp<ViewStyle>;
  /** In the white sheet. What may grow long scrolls by itself. */
  children?: ReactNode;
}

/** Quibo, or somebody else, talks over a white sheet with what there is to do. */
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
  const picture = typeof speaker === 'string' ? { uri: speaker } : (speaker as ImageSource);

  return (
    <View style={styles.screen}>
      <StatusBar style="light" />
      <Image source={background} style={styles.background} contentFit="cover" />
      {isVeiled && <View style={[styles.background, styles.veil]} />}
      <KeyboardRoom style={styles.room}>
        <View style={[styles.header, { paddingTop }]}>{header}</View>
        <View style={[styles.speaker, isPinned ? { marginTop: speakerTop } : styles.above]}>
          <Image source={picture} style={styles.picture} contentFit="contain" />
          {!!speech && (
            <View style={styles.bubble}>
              <View style={styles.tail} />
              {typeof speech === 'string' ? (
                <Text size={16} style={styles.speech}>
                  {speech}
                </Text>
              ) : (
                speech
              )}
            </View>
          )}
        </View>
        <View style={[styles.sheet, isPinned && styles.rest, { paddingBottom }, sheetStyle]}>
          {children}
        </View>
      </KeyboardRoom>
    </View>
  );
}

/** The picture's side; on a low window it makes room for the sheet. */
const SIDE = ratioW(185);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.blue1 },
  background: { ...StyleSheet.absoluteFill },
  veil: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  room: { flex: 1 },
  // Takes no room: whatever it holds lies over the picture.
  header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
  speaker: { flexDirection: 'row', alignItems: 'flex-end' },
  above: { flex: 1, minHeight: ratioH(120) },
  picture: { flexShrink: 1, width: SIDE, height: SIDE, maxHeight: '100%' },
  bubble: {
    flexShrink: 1,
    maxWidth: ratioW(204),
    marginLeft: -ratioW(32),
    marginRight: ratioW(16),
    marginBottom: ratioW(72),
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
