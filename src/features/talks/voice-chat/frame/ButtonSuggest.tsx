import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  onPress: () => void;
  /** Whether a hint is shown. */
  isSuggested?: boolean;
  /** Shows a round icon instead of the text. */
  isButtonType?: boolean;
  /** Set while no hint is available. */
  isDisabled?: boolean;
}

/** The button that shows or hides a hint: a sentence that the learner may say. */
export function ButtonSuggest({
  onPress,
  isSuggested = false,
  isButtonType = false,
  isDisabled = false,
}: Props) {
  const color = isSuggested ? CommonColors.orange7 : CommonColors.white;
  return (
    <Pressable
      label="Gợi ý"
      selected={isSuggested}
      disabled={isDisabled}
      style={styles.touchArea}
      onPress={onPress}
    >
      <View
        style={[
          styles.face,
          isButtonType ? styles.disc : styles.pill,
          isSuggested && styles.on,
          isDisabled && styles.faded,
        ]}
      >
        {isButtonType ? (
          <Icon name="idea" size={ratioW(20)} color={color} filled={isSuggested} />
        ) : (
          <Text size={14} weight="semibold" style={{ color }}>
            Gợi ý
          </Text>
        )}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // Enlarges the touch area without taking up space. `hitSlop` doesn't work in browsers.
  touchArea: { paddingVertical: 10, marginVertical: -10 },
  face: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.white_02,
  },
  pill: { width: ratioW(64), height: ratioW(32), borderRadius: ratioW(16) },
  disc: { width: ratioW(40), height: ratioW(40), borderRadius: ratioW(20) },
  on: { backgroundColor: CommonColors.orange5 },
  faded: { opacity: 0.5 },
});
