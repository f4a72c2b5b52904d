/*
 * Collects a Vietnamese text and hands it to the parent, which has it translated and decides when
 * the box goes away. Mounting reports the screen to analytics and focuses the field. After that,
 * the first change of the text is reported once, while presses on the two buttons are reported
 * each time, before their callbacks run. Nothing here clears the text, so it survives for as long
 * as the parent keeps the box mounted.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Icon } from '#/components/graphics/Icon';
import { GrowingField } from '#/components/GrowingField';
import { Spinner } from '#/components/loaders/Spinner';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { WIDGET } from '#/constants/tracking';
import { osName } from '#/platform/device';
import { trackingData, trackingScreen, trackPress } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { isIphoneX, ratioW } from '#/theme/scale';
import { hitSlop } from '#/theme/sizes';

import { IDEA_SCREEN } from './idea-screen';

/**
 * Used for both the field's limit and the counter, so that they agree: an empty field shows 0/250,
 * and "Tea" shows 3/250.
 */
const MAX_LENGTH = 250;

interface Props {
  /** Called with the text to translate. It stays in the field until the screen closes the box. */
  handleSubmit: (text: string) => void;
  handleClose: () => void;
  /** Set while the text is being translated, so that it isn't sent twice. */
  isTranslating?: boolean;
}

/**
 * A box for learners who can't say something in English: they type it in Vietnamese and get it translated.
 */
export function InputTyping({ handleSubmit, handleClose, isTranslating = false }: Props) {
  const [text, setText] = useState('');
  // A ref rather than state, because nothing on the screen depends on it. It starts anew each time
  // the box is mounted.
  const hasTyped = useRef(false);
  const field = useRef<TextInput>(null);

  // Runs once per mount, so each opening of the box counts as a view of the screen.
  useEffect(() => {
    trackingScreen(IDEA_SCREEN);
    field.current?.focus();
  }, []);

  function type(next: string) {
    setText(next);
    // Has to come after `setText`. The field shows the state's value, so returning earlier would
    // lose what is typed after the first change.
    if (hasTyped.current) return;
    hasTyped.current = true;
    trackingData({
      screen_name: IDEA_SCREEN,
      // Analytics expects capitals here, unlike for other gestures.
      gesture: 'TYPE',
      widget_type: WIDGET.TEXT_BOX,
      widget_name: 'khung_nhap',
    });
  }

  function close() {
    // Tracked first, because the callback may unmount the box.
    trackPress(IDEA_SCREEN, 'out_dich');
    handleClose();
  }

  // Tracks the press even if nothing is sent. Trimming only serves the check: " " sends nothing,
  // while " Trà " is passed on with its spaces.
  function submit() {
    trackPress(IDEA_SCREEN, 'bat_dau_dich');
    // Checks `isTranslating` itself, so that sending once doesn't depend on whether the busy
    // button still lets presses through.
    if (text.trim() && !isTranslating) handleSubmit(text);
  }

  return (
    <View style={styles.box}>
      <Pressable label="Đóng" hitSlop={hitSlop} style={styles.close} onPress={close}>
        <Icon name="x" size={ratioW(20)} color={CommonColors.white} />
      </Pressable>
      <Text size={14} style={styles.hint}>
        Khó diễn đạt tiếng Anh? Để mình dịch giúp nhé
      </Text>
      <View style={styles.row}>
        <View>
          <GrowingField
            ref={field}
            maxLength={MAX_LENGTH}
            placeholder="Nhập câu tiếng Việt..."
            placeholderTextColor={CommonColors.gray17}
            accessibilityLabel="Nhập câu tiếng Việt"
            value={text}
            onChangeText={type}
            style={styles.field}
            textStyle={styles.text}
          />
          <Text size={10} style={styles.count}>
            {text.length}/{MAX_LENGTH}
          </Text>
        </View>
        <GlobalButton
          isLinear
          label="DỊCH"
          text={isTranslating ? '' : 'DỊCH'}
          busy={isTranslating}
          iconLeft={isTranslating && <Spinner size={16} color={CommonColors.white} />}
          borderRadius={ratioW(8)}
          containerStyle={styles.button}
          wrapBtn={styles.buttonFace}
          textStyle={styles.buttonText}
          onPress={submit}
        />
      </View>
    </View>
  );
}

/**
 * Not scaled, like the font size that it belongs to.
 */
const LINE = 20;
/**
 * Together with `LINE`, this makes up the height of one line. If `ratioW` left numbers unchanged,
 * that would be 20 + 2 × 7 = 34, the field's `minHeight`.
 */
const PADDING = ratioW(7);

const styles = StyleSheet.create({
  box: {
    width: '100%',
    paddingHorizontal: ratioW(16),
    paddingTop: ratioW(8),
    paddingBottom: isIphoneX() ? 34 : 20,
  },
  close: { alignSelf: 'flex-end' },
  hint: { color: CommonColors.gray17 },
  row: { flexDirection: 'row', justifyContent: 'space-between', marginTop: ratioW(8) },
  field: {
    width: ratioW(271),
    minHeight: ratioW(34),
    maxHeight: ratioW(osName === 'ios' ? 70 : 60),
    borderRadius: ratioW(8),
    backgroundColor: CommonColors.white_02,
  },
  text: {
    ...Fonts.BeVietnamProRegular,
    paddingVertical: PADDING,
    paddingHorizontal: ratioW(12),
    // Not scaled, because browsers on iPhones zoom in on a field with smaller letters.
    fontSize: 16,
    lineHeight: LINE,
    color: CommonColors.white,
  },
  count: { alignSelf: 'flex-end', marginTop: ratioW(4), color: CommonColors.gray17 },
  button: { width: ratioW(64), height: ratioW(32), borderRadius: ratioW(8) },
  buttonFace: { paddingHorizontal: 0 },
  buttonText: { fontSize: ratioW(12) },
});
