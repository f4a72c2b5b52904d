import { StyleSheet } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pressable } from '../Pressable';
import { colors } from './colors';

interface Props {
  wordHeight: number;
  wordGap: number;
  isDisable?: boolean;
  onPress?: () => void;
}

const HEIGHT = ratioW(41);

/** The key at the end of a word bank. It removes the last word from the answer. */
export function RemoveKey({ wordHeight, wordGap, isDisable = false, onPress }: Props) {
  const beside = (wordHeight - HEIGHT) / 2;
  return (
    <Pressable
      label="Xoá từ cuối"
      disabled={isDisable}
      onPress={onPress}
      style={[
        styles.key,
        {
          marginHorizontal: wordGap,
          marginTop: beside,
          marginBottom: beside + 2 * wordGap,
        },
      ]}
    >
      <Icon name="delete" color={CommonColors.black} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  key: {
    width: 58,
    height: HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: colors.border,
    borderRadius: 16,
  },
});
