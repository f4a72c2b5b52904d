import { StyleSheet, View } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { Image } from '#/platform/drawing/image';
import { navigate } from '#/services/navigation';
import { trackPress } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import { Pictures } from '../pictures';

/** The button that opens a review of the words that are due. */
export function PracticeButton({ numberPractice }: { numberPractice: number }) {
  const handlePractice = () => {
    navigate(SCREEN_NAME.TRANSITION_SCREEN, {
      title: 'Ôn tập siêu tốc',
      message: `Bạn có ${numberPractice} từ cần ôn hôm nay`,
      subMessage: 'Chăm chỉ ôn tập để tăng tốc độ ghi nhớ từ vựng của bạn nhé',
      showProgress: true,
      progressStyle: styles.progress,
      toScreen: SCREEN_NAME.LEARN_PRACTICE_SCREEN,
      paramsToScreen: { isPractice: true },
    });
    trackPress(SCREEN_TRACKING.LEARN_FEED_PRACTICE, 'on_tu');
  };

  return (
    <Pressable
      label={`Ôn tập siêu tốc: ${numberPractice} từ`}
      style={styles.button}
      onPress={handlePractice}
    >
      <View style={styles.shadow} />
      <Image source={Pictures.practice_button} style={styles.picture} contentFit="contain" />
      <View style={styles.badge}>
        <Text size={10} weight="semibold" style={styles.number}>
          {numberPractice}
        </Text>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { width: ratioW(67), height: ratioW(56) },
  picture: { width: '100%', height: '100%' },
  // The shadow is smaller than the picture, which has an empty margin around the button.
  shadow: {
    position: 'absolute',
    top: ratioW(14),
    bottom: ratioW(10),
    left: ratioW(10),
    right: ratioW(10),
    borderRadius: ratioW(16),
    boxShadow: '0 4px 12px rgba(255, 122, 0, 0.6)',
  },
  badge: {
    position: 'absolute',
    top: ratioW(10),
    right: ratioW(3),
    minWidth: ratioW(14),
    height: ratioW(14),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: ratioW(3),
    borderRadius: ratioW(7),
    backgroundColor: '#DC1919',
  },
  number: { color: CommonColors.white },
  progress: { position: 'absolute', bottom: 70 - CommonSize.heightBottomWithoutIphoneX },
});
