import type { ComponentProps } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

import { DragDrop } from './DragDrop';
import { Lines } from './Lines';

/**
 * The item that stands for the remove key. The bank finds it by its position at the end, so a sentence may
 * also contain this word.
 */
const REMOVE_KEY = 'remove';

/** Adds the remove key to a sentence's words. Pass the result to a bank as its `words`. */
export const withRemoveKey = (words: readonly string[]) => [...words, REMOVE_KEY];

interface Props extends Omit<ComponentProps<typeof DragDrop>, 'renderLines' | 'renderPlaceholder'> {
  panelStyle?: StyleProp<ViewStyle>;
  /** The style of each row on the panel. */
  lineStyle?: StyleProp<ViewStyle>;
}

/** A `DragDrop` whose sentence is built on a rounded panel. */
export const SentenceBank = ({ panelStyle, lineStyle, wordStyle, ...bank }: Props) => (
  <DragDrop
    wordHeight={ratioW(44)}
    lineHeight={ratioW(48)}
    wordGap={ratioW(4)}
    wordBankOffsetY={ratioW(26)}
    wordStyle={[styles.word, wordStyle]}
    renderPlaceholder={null}
    renderLines={(lines) => (
      <Lines
        {...lines}
        isShowToast={false}
        bgColor={CommonColors.white1}
        containerStyle={[styles.panel, panelStyle]}
        lineStyle={lineStyle}
      />
    )}
    {...bank}
  />
);

const styles = StyleSheet.create({
  panel: { borderRadius: ratioW(24) },
  word: { ...Fonts.BeVietnamProSemiBold, fontSize: ratioW(16) },
});
