import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { saveEmotionAnswer } from '#/features/course/learn-feed/store/hand-overs';
import { Image } from '#/platform/drawing/image';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

/**
 * Covers the home screen with the tutor's last words about the learner's mood, until the learner taps them.
 * `covered` is the height of what hides the bottom of the screen, such as the tab bar, in points.
 */
export function EmotionTC({ covered }: { covered: number }) {
  const dispatch = useDispatch();
  const answer = useSelector(({ learnfeedLearning }) => learnfeedLearning.emotionAnswer);
  if (!answer || !Object.keys(answer).length) return null;

  return (
    <Pressable
      label={answer.text || 'Đóng'}
      activeOpacity={1}
      style={[styles.layer, { paddingBottom: covered }]}
      onPress={() => dispatch(saveEmotionAnswer(null))}
    >
      <View style={styles.bubble}>
        <Text size={16} style={styles.text}>
          {answer.text}
        </Text>
        <View style={styles.pointer} />
      </View>
      <Image source={answer.avatar} style={styles.avatar} contentFit="contain" />
    </Pressable>
  );
}

const POINTER = ratioW(14);

const styles = StyleSheet.create({
  // The layer is as tall as the screen, because its parent may be shorter. Only the tab bar stays above the
  // layer and can be used.
  layer: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: CommonSize.srcHeight,
    zIndex: 1,
    justifyContent: 'flex-end',
    backgroundColor: 'rgba(0, 0, 0, 0.8)',
  },
  bubble: {
    width: '60%',
    alignSelf: 'flex-end',
    marginRight: ratioW(24),
    marginBottom: POINTER,
    padding: ratioW(16),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
  },
  text: { lineHeight: ratioW(24) },
  pointer: {
    position: 'absolute',
    bottom: -POINTER,
    left: ratioW(24),
    borderTopWidth: POINTER,
    borderRightWidth: POINTER,
    borderTopColor: CommonColors.white,
    borderRightColor: CommonColors.transparent,
  },
  avatar: { width: ratioW(197), height: ratioW(197) },
});
