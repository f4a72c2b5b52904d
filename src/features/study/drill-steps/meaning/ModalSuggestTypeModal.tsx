/*
 * Shows the explanation of a wrong answer in a sheet at the bottom of the screen. The parent
 * supplies the text through `data` but opens the sheet through the ref, so visibility lives here
 * and not in a prop. Each way of closing runs the same handler, which hides the sheet and then
 * tells the parent that the learner may go on.
 */
import { useImperativeHandle, useState, type Ref } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';

import { PaleButton } from '#/components/buttons/PaleButton';
import { GlobalLookupHighlightText } from '#/components/markup/GlobalLookupHighlightText';
import { TapSurface } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import { Pictures } from '../pictures';
import { HintExample, type Example } from './HintExample';

export interface Hint extends Example {
  title?: string;
  /** Why the answer is wrong. Tags mark the words to highlight. */
  description?: string;
  teacher_avatar?: string;
}

export interface HintSheetHandle {
  /**
   * Opens the sheet with whatever `data` the parent renders. MeaningChoice adds the wrong answer
   * to its state in the same callback, so the sheet appears with the new explanation.
   */
  handleShow: () => void;
  /** Closes the sheet and calls `handleContinue`, even if the sheet was closed already. */
  handleStop: () => void;
}

interface Props {
  ref?: Ref<HintSheetHandle>;
  data?: Hint;
  /**
   * Defaults to true here, but MeaningChoice passes false unless it is told otherwise.
   */
  isShowImg?: boolean;
  handleContinue?: () => void;
}

const LOOKUP = { r: { ...Fonts.BeVietnamProBold, color: CommonColors.red1 } };

/** A sheet that explains why an answer is wrong. A tap anywhere closes it. */
export function ModalSuggestTypeModal({ ref, data = {}, isShowImg = true, handleContinue }: Props) {
  const [isVisible, setVisible] = useState(false);

  // MeaningChoice ignores taps until `handleContinue` is called, so a way of closing that skipped
  // this handler would leave its tiles dead.
  function handleStop() {
    setVisible(false);
    handleContinue?.();
  }
  // There is no dependency list, so the handle is renewed after each render and `handleStop` calls
  // the latest `handleContinue`.
  useImperativeHandle(ref, () => ({ handleShow: () => setVisible(true), handleStop }));

  // A missing or empty address falls back to the bundled picture.
  const avatar = data.teacher_avatar
    ? { uri: data.teacher_avatar }
    : Pictures.home_outline_avatar_modal_suggest;

  return (
    <ModalWindow
      isVisible={isVisible}
      place="bottom"
      backdropOpacity={0.8}
      onPressOutside={handleStop}
    >
      <View style={styles.sheet}>
        <ScrollView bounces={false}>
          <TapSurface style={styles.content} onPress={handleStop}>
            <View style={styles.header}>
              {isShowImg && <Image source={avatar} style={styles.avatar} aria-hidden />}
              <Text accessibilityRole="header" size={18} weight="semibold" style={styles.title}>
                {data.title}
              </Text>
            </View>
            <GlobalLookupHighlightText size={16} style={styles.reason} customLookup={LOOKUP}>
              {data.description}
            </GlobalLookupHighlightText>
            <HintExample {...data} />
          </TapSurface>
        </ScrollView>
        <TapSurface style={styles.foot} onPress={handleStop}>
          <PaleButton text="Thử lại" containerStyle={styles.button} onPress={handleStop} />
        </TapSurface>
      </View>
    </ModalWindow>
  );
}

/**
 * The height limit leaves a strip of backdrop to tap above the sheet. A long explanation scrolls,
 * while the foot with its button stays in view.
 */
const styles = StyleSheet.create({
  sheet: {
    maxHeight: '85%',
    borderTopLeftRadius: ratioW(24),
    borderTopRightRadius: ratioW(24),
    backgroundColor: CommonColors.white,
    overflow: 'hidden',
  },
  content: { gap: ratioW(16), padding: ratioW(24), paddingBottom: ratioW(8) },
  header: { flexDirection: 'row', alignItems: 'center', gap: ratioW(12) },
  avatar: { width: ratioW(44), height: ratioW(68) },
  title: { flexShrink: 1 },
  reason: { lineHeight: ratioW(24) },
  foot: {
    padding: ratioW(24),
    paddingTop: ratioW(16),
    paddingBottom: ratioW(24) + CommonSize.paddingBottom,
  },
  button: { width: '100%' },
});
