import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { Pressable } from '../Pressable';

interface Props {
  content?: string;
  onPress?: () => void;
  disable?: boolean;
  /** Fades the chip while it is disabled. */
  isHideWhenDisable?: boolean;
  /** Shows whether the word is right. */
  showCorrect?: boolean;
  isCorrect?: boolean;
  /** False shows the word alone, without its chip, as in a sentence. */
  showWrap?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** The style of the word when it is shown alone. `textStyle` doesn't apply then. */
  plainStyle?: StyleProp<TextStyle>;
}

/** A word that the learner can put into a sentence. */
export function ItemChooseArrange({
  content = '',
  onPress,
  disable = false,
  isHideWhenDisable = true,
  showCorrect = false,
  isCorrect = false,
  showWrap = true,
  containerStyle,
  textStyle,
  plainStyle,
}: Props) {
  const result = isCorrect ? styles.right : styles.wrong;
  const resultText = showCorrect && (isCorrect ? styles.rightText : styles.wrongText);
  const chip = [
    styles.chip,
    containerStyle,
    disable && isHideWhenDisable && styles.faded,
    showCorrect && result,
  ];
  return (
    <Pressable
      label={showCorrect ? `${content}: ${isCorrect ? 'đúng' : 'sai'}` : undefined}
      activeOpacity={1}
      disabled={disable}
      onPress={onPress}
      style={showWrap ? chip : styles.plain}
    >
      <Text
        weight="semibold"
        style={[
          styles.text,
          !showWrap && [styles.plainText, plainStyle],
          resultText,
          showWrap && textStyle,
        ]}
      >
        {content}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  chip: {
    height: ratioW(48),
    justifyContent: 'center',
    paddingHorizontal: ratioW(12),
    borderWidth: 2,
    borderColor: '#F2F2F2',
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
    boxShadow: '0 2px 3px #0000000D',
  },
  faded: { opacity: 0.4, backgroundColor: 'rgba(249, 249, 249, 1)' },
  right: { borderColor: CommonColors.green, backgroundColor: CommonColors.green2 },
  wrong: { borderColor: CommonColors.red, backgroundColor: CommonColors.red2 },
  plain: { height: ratioW(36), justifyContent: 'center', paddingLeft: ratioW(4) },
  text: { fontSize: ratioH(20), textAlign: 'center' },
  plainText: { color: '#546E7A' },
  rightText: { color: CommonColors.green },
  wrongText: { color: CommonColors.red3 },
});
