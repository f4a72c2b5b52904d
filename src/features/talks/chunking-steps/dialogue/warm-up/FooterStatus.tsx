/*
 * Dims the question and explains the chosen answer in a sheet above it. `isShown` drives the dim
 * layer and the sheet together, and it belongs to the parent: the buttons here only call back and
 * close nothing themselves. `is_checked` picks the single way out, which is to go on after a right
 * answer and to try again after any other.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { PaleButton } from '#/components/buttons/PaleButton';
import { ElementAnimation } from '#/components/graphics/ElementAnimation';
import { Icon } from '#/components/graphics/Icon';
import { GlobalImage } from '#/components/loaders/GlobalImage';
import { GlobalLookupHighlightText } from '#/components/markup/GlobalLookupHighlightText';
import { GlobalBottomSheet } from '#/components/sheets/GlobalBottomSheet';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import type { WarmUpAnswer } from '../../content';
import { Foot } from '../Foot';

interface Props {
  /**
   * Has to become false after `onFail`, or the sheet stays open over the answers.
   */
  isShown: boolean;
  /**
   * The learner's answer. It has to stay set while the sheet closes, so that the explanation stays visible.
   */
  answer?: WarmUpAnswer;
  /**
   * Can only be called for an answer with `is_checked`, because the other button takes this one's
   * place otherwise.
   */
  onSuccess: () => void;
  onFail: () => void;
}

/** The sheet that explains the learner's answer. They can only close it with its button. */
export function FooterStatus({ isShown, answer = {}, onSuccess, onFail }: Props) {
  // `answer` is undefined until the first choice. The empty default lets the closed sheet render
  // without texts, where destructuring undefined would throw.
  const { is_checked, image_explain, title_explain, phrase_explain } = answer;
  // The dim layer has no children: `containerStyle` alone stretches it over the parent, and with a
  // vertical shift of 0 it doesn't move. In the sheet, only the picture and the texts are inside
  // the scroll view, so the button below stays in place while a long explanation scrolls.
  return (
    <>
      <ElementAnimation
        isShow={isShown}
        duration={200}
        customValueTranslateY={0}
        containerStyle={styles.dim}
      />
      <GlobalBottomSheet visible={isShown} height={CommonSize.srcHeight} wrapStyle={styles.sheet}>
        <View style={styles.grabber} />
        <ScrollView bounces={false} style={styles.body} contentContainerStyle={styles.texts}>
          <View style={styles.head}>
            {!!image_explain && (
              <GlobalImage source={{ uri: image_explain }} alt="" style={styles.picture} />
            )}
            <Text accessibilityRole="header" size={24} weight="semibold" style={styles.title}>
              {title_explain}
            </Text>
            {is_checked && <Icon name="check" size={ratioW(32)} color={CommonColors.green} />}
          </View>
          <GlobalLookupHighlightText size={14} weight="semibold" style={styles.explanation}>
            {phrase_explain}
          </GlobalLookupHighlightText>
        </ScrollView>
        <Foot>
          {is_checked ? (
            <GlobalButton
              isLinear
              text="Tiếp tục"
              containerStyle={styles.button}
              onPress={onSuccess}
            />
          ) : (
            <PaleButton text="Thử lại" containerStyle={styles.button} onPress={onFail} />
          )}
        </Foot>
      </GlobalBottomSheet>
    </>
  );
}

/**
 * `maxHeight` limits the sheet, which is given the full screen height. `body` may shrink but not
 * grow, so a long explanation scrolls instead of pushing the button out, and a short one leaves no
 * gap above it. `title` takes the width between the picture and the check mark, so long titles
 * wrap.
 */
const styles = StyleSheet.create({
  dim: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.3)' },
  sheet: {
    maxHeight: '94%',
    borderTopLeftRadius: ratioW(24),
    borderTopRightRadius: ratioW(24),
  },
  grabber: {
    alignSelf: 'center',
    width: ratioW(48),
    height: ratioW(4),
    marginVertical: ratioW(12),
    borderRadius: ratioW(2),
    backgroundColor: CommonColors.text4,
  },
  body: { flexGrow: 0, flexShrink: 1 },
  texts: { gap: ratioW(16), paddingHorizontal: ratioW(16), paddingBottom: ratioW(8) },
  head: { flexDirection: 'row', alignItems: 'center', gap: ratioW(12) },
  picture: { width: ratioW(74), height: ratioW(74) },
  title: { flex: 1, color: CommonColors.gray1 },
  explanation: { lineHeight: ratioW(22), color: CommonColors.gray1 },
  button: { width: ratioW(343) },
});
