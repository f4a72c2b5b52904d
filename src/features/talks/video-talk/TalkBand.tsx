import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { AnimationRegistry } from '#/assets/animations';
import { Gradient } from '#/components/graphics/Gradient';
import { Text } from '#/components/Text';
import { AnimationPlayer } from '#/platform/drawing/animation-player';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { isListening, type FilmedTalk } from './logic/filmed-talk';

interface Props {
  talk: FilmedTalk;
  /** Called when the learner has seen whether the answer was right. */
  onJudged: () => void;
  /** Whether the learner's words stay visible while the answer is judged. */
  keepsWords?: boolean;
  /** The record button. */
  children: ReactNode;
}

/**
 * The band across the bottom of the film, with the learner's words, the record button, and the judgement.
 */
export function TalkBand({ talk, onJudged, keepsWords = false, children }: Props) {
  const { phase, words, reply } = talk;
  const { paddingBottom } = useSafeAreaPadding();
  const isJudging = phase === 'judging';
  const isRight = reply?.check_correct_answer === true;

  return (
    <Gradient
      angle={180}
      colors={phase === 'recording' ? GREEN : DARK}
      style={[styles.band, { paddingBottom: paddingBottom + ratioW(20) }]}
    >
      {isListening(talk) && (!isJudging || keepsWords) && !!words && (
        <View style={styles.bubble}>
          <Text size={16} weight="medium">
            {words}
          </Text>
        </View>
      )}
      {children}
      {isJudging && (
        <View accessible accessibilityLabel={isRight ? 'Chính xác' : 'Chưa đúng'}>
          <AnimationPlayer
            source={isRight ? AnimationRegistry.CheckAnimation : AnimationRegistry.CrossAnimation}
            loop={false}
            style={isRight ? styles.right : styles.wrong}
            onFinish={onJudged}
          />
        </View>
      )}
    </Gradient>
  );
}

const GREEN = ['rgba(52, 198, 89, 0)', 'rgba(52, 198, 89, 0.6)'];
const DARK = ['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.6)'];

const styles = StyleSheet.create({
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    minHeight: ratioW(200),
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: ratioW(12),
    pointerEvents: 'box-none',
  },
  bubble: {
    maxWidth: '85%',
    paddingVertical: ratioW(10),
    paddingHorizontal: ratioW(16),
    borderRadius: ratioW(20),
    backgroundColor: CommonColors.white,
  },
  right: { width: ratioW(115), height: ratioW(115) },
  wrong: { width: ratioW(110), height: ratioW(110) },
});
