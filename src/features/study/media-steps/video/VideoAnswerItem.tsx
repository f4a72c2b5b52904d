import type { BlurViewProps } from 'expo-blur';
import { StyleSheet } from 'react-native';

import { Gradient } from '#/components/graphics/Gradient';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { osName } from '#/platform/device';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { DeferredBlurView } from './DeferredBlurView';

const BLUR = osName === 'android' ? 30 : 10;
const CHOSEN = ['rgba(28, 182, 172, 0.8)', 'rgba(36, 208, 163, 0.8)'];

interface Props extends Pick<BlurViewProps, 'blurTarget'> {
  meanEl?: string;
  meanVi?: string;
  isChosen: boolean;
  disabled: boolean;
  handleAnswer: () => void;
}

/** An answer that the learner can choose, on frosted glass over the video. */
export const VideoAnswerItem = ({
  meanEl,
  meanVi,
  isChosen,
  disabled,
  blurTarget,
  handleAnswer,
}: Props) => (
  <Pressable
    selected={isChosen}
    disabled={disabled}
    activeOpacity={0.7}
    style={[styles.item, !isChosen && styles.plain]}
    onPress={handleAnswer}
  >
    <DeferredBlurView tint="light" intensity={BLUR} blurTarget={blurTarget} style={styles.layer} />
    {isChosen && (
      <Gradient colors={CHOSEN} locations={[0.25, 0.95]} angle={286.34} style={styles.layer} />
    )}
    <Text size={16} weight="semibold" style={styles.english}>
      {meanEl}
    </Text>
    <Text size={14} style={styles.vietnamese}>
      {meanVi}
    </Text>
  </Pressable>
);

const RADIUS = ratioW(12);

const styles = StyleSheet.create({
  item: {
    justifyContent: 'center',
    gap: ratioW(2),
    width: ratioW(327),
    minHeight: ratioW(66),
    paddingVertical: ratioW(8),
    paddingHorizontal: ratioW(16),
    borderWidth: 1,
    borderColor: CommonColors.transparent,
    borderRadius: RADIUS,
  },
  plain: { borderColor: CommonColors.white_02, backgroundColor: CommonColors.shadow2 },
  layer: { ...StyleSheet.absoluteFill, borderRadius: RADIUS, overflow: 'hidden' },
  english: { textAlign: 'center', color: CommonColors.white },
  vietnamese: { textAlign: 'center', color: CommonColors.white, opacity: 0.85 },
});
