/*
 * Shows one text at a time in a bubble of limited height: a waiting notice, or the answer with its
 * translation beneath. `useAnswerTranslation` keeps the translation, and the button that asks for
 * it gives way once there is one. While the next answer loads, both the translation and the button
 * are hidden.
 */
import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { TranslateToggle } from '#/components/chat/ChatControl';
import { GlobalLookupHighlightText } from '#/components/markup/GlobalLookupHighlightText';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { useAnswerTranslation } from './use-answer-translation';

interface Props {
  text: string;
  /** Whether the next answer is still loading. */
  isWaiting: boolean;
  /** Whether the answer is complete, so that `text` doesn't grow any more. */
  isSaid: boolean;
  isTranslatable: boolean;
}

/** A speech bubble with the character's answer. It scrolls to the end as the answer grows. */
export function SpeechBox({ text, isWaiting, isSaid, isTranslatable }: Props) {
  const list = useRef<ScrollView>(null);
  // Works on the whole text: after 'Hi!' has been translated, 'Hi! Bye!' still begins with it and
  // keeps that translation until its own arrives.
  const { translation, isLoading, handleTranslate } = useAnswerTranslation(text, isSaid);

  // A translation that arrives also changes the content's size, so the list scrolls down to it.
  // The tail and the button lie outside the box, whose `overflow: 'hidden'` would cut them off.
  return (
    <View accessibilityLiveRegion="polite" style={styles.place}>
      <View style={styles.box}>
        <ScrollView
          ref={list}
          style={styles.scroll}
          contentContainerStyle={styles.words}
          onContentSizeChange={() => list.current?.scrollToEnd()}
        >
          <GlobalLookupHighlightText size={16} weight="medium" style={styles.text}>
            {isWaiting ? 'Đang xử lý ...' : text}
          </GlobalLookupHighlightText>
          {!isWaiting && !!translation && (
            <Text size={13} style={styles.translation}>
              {translation}
            </Text>
          )}
        </ScrollView>
      </View>
      <View style={styles.tail} />
      {!isWaiting && isTranslatable && !translation && (
        <View style={styles.toggle}>
          <TranslateToggle
            tone="dark"
            isOn={false}
            isLoading={isLoading}
            onPress={handleTranslate}
          />
        </View>
      )}
    </View>
  );
}

/**
 * The padding of 14 leaves a strip under the box. The tail starts 8 above the lower edge and is 16
 * high, so before its rotation 10 of it overlap the box and 6 stick out.
 */
const styles = StyleSheet.create({
  place: { flex: 1, paddingBottom: ratioW(14) },
  box: {
    overflow: 'hidden',
    borderRadius: ratioW(18),
    backgroundColor: CommonColors.white,
  },
  // Limits the height, so that the character's face stays visible.
  scroll: { flexGrow: 0, maxHeight: ratioH(200) },
  words: { paddingVertical: ratioW(12), paddingHorizontal: ratioW(16) },
  text: { lineHeight: ratioW(24), color: CommonColors.gray2 },
  translation: { marginTop: ratioW(4), lineHeight: ratioW(20), color: CommonColors.text8 },
  tail: {
    position: 'absolute',
    bottom: ratioW(8),
    left: '42%',
    width: ratioW(16),
    height: ratioW(16),
    borderRadius: ratioW(3),
    backgroundColor: CommonColors.white,
    transform: [{ rotate: '45deg' }],
  },
  toggle: { position: 'absolute', right: ratioW(12), bottom: 0 },
});
