/*
 * Shows a question beside a button in a centred row. It keeps no state: the caller decides when
 * the button is disabled and what a press does.
 */
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  isDisabled: boolean;
  onPress: () => void;
}

/** Offers practice cards to a learner who has trouble with the sentence. */
export const ImproveBanner = ({ isDisabled, onPress }: Props) => (
  <View style={styles.banner}>
    <Text size={13} weight="medium" style={styles.question}>
      Bạn phát âm mãi mà vẫn thấp điểm?
    </Text>
    <GlobalButton
      isLinear
      text="Cải thiện ngay"
      disabled={isDisabled}
      containerStyle={styles.button}
      wrapBtn={styles.face}
      textStyle={styles.label}
      onPress={onPress}
    />
  </View>
);

/**
 * The question takes the width that is left: 343 less 32 of padding, 12 of gap and 124 for the
 * button is 175, before scaling. The button's face has no side padding, so its label can use the
 * full 124.
 */
const styles = StyleSheet.create({
  banner: {
    alignSelf: 'center',
    width: ratioW(343),
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(12),
    paddingVertical: ratioW(10),
    paddingHorizontal: ratioW(16),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.jade_green3,
  },
  question: { flex: 1 },
  button: { width: ratioW(124), height: ratioW(40) },
  face: { paddingHorizontal: 0 },
  label: { fontSize: ratioW(13) },
});
