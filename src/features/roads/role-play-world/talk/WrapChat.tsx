import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { TranslateToggle } from '#/components/chat/ChatControl';
import { Gradient } from '#/components/graphics/Gradient';
import { Icon } from '#/components/graphics/Icon';
import { GlobalLookupHighlightText } from '#/components/markup/GlobalLookupHighlightText';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioBelow189, ratioW } from '#/theme/scale';

import { useMiniGame } from '../mini-game';
import type { DialogueMessage } from '../records';

interface Props {
  message: DialogueMessage;
  /** The speaker's name. */
  name?: string;
  /** Plays the line again. */
  say?: () => void;
}

/** Leaves room for the speaker icon at the start of the first line. */
const BLANKS = ' '.repeat(10);

/** The speech bubble of a line. If the translation is open, it stays open for the next line. */
export function WrapChat({ message, name, say }: Props) {
  const { handlePlayBeep } = useMiniGame();
  const { text = '', text_translate: translation, audio } = message;
  const [isTranslated, setTranslated] = useState(false);

  return (
    <View accessibilityLiveRegion="polite" style={styles.place}>
      {!!name && (
        <Gradient colors={['#01b2fe', '#008de7']} angle={180} style={styles.tab}>
          <GlobalLookupHighlightText size={14} weight="bold" style={styles.name}>
            {name}
          </GlobalLookupHighlightText>
        </Gradient>
      )}
      <View style={styles.tail} />
      <View style={styles.bubble}>
        <ScrollView style={styles.scroll} contentContainerStyle={styles.words}>
          <GlobalLookupHighlightText size={16} weight="medium" style={styles.text}>
            {audio ? BLANKS + text : text}
          </GlobalLookupHighlightText>
          {isTranslated && !!translation && (
            <Text size={13} style={styles.translation}>
              {translation}
            </Text>
          )}
          {!!audio && (
            <Pressable
              label="Nghe lại"
              disabled={!say}
              style={[styles.speaker, !say && styles.locked]}
              onPress={() => {
                handlePlayBeep();
                say?.();
              }}
            >
              <Icon name="volume" size={ratioW(18)} color={CommonColors.white} />
            </Pressable>
          )}
        </ScrollView>
      </View>
      {!!translation && (
        <View style={styles.toggle}>
          <TranslateToggle
            tone="dark"
            isOn={isTranslated}
            onPress={() => {
              handlePlayBeep();
              setTranslated(!isTranslated);
            }}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: {
    flexShrink: 1,
    zIndex: 1,
    // On a short screen the bubble is wider, so that a long line fits.
    width: ratioW(ratioBelow189 ? 335 : 282),
    marginLeft: ratioW(20),
    paddingBottom: ratioW(18),
  },
  tab: {
    alignSelf: 'flex-start',
    marginLeft: ratioW(16),
    paddingTop: ratioW(4),
    paddingBottom: ratioW(3),
    paddingHorizontal: ratioW(14),
    borderTopLeftRadius: ratioW(12),
    borderTopRightRadius: ratioW(12),
  },
  name: { color: CommonColors.white },
  bubble: {
    flexShrink: 1,
    overflow: 'hidden',
    borderRadius: ratioW(18),
    backgroundColor: CommonColors.white,
  },
  scroll: { flexGrow: 0 },
  words: { paddingVertical: ratioW(12), paddingHorizontal: ratioW(16) },
  text: { lineHeight: ratioW(24), color: CommonColors.gray2 },
  translation: { marginTop: ratioW(4), lineHeight: ratioW(20), color: CommonColors.text8 },
  speaker: {
    position: 'absolute',
    top: ratioW(9),
    left: ratioW(12),
    width: ratioW(30),
    height: ratioW(30),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(15),
    backgroundColor: '#01A0F4',
  },
  locked: { opacity: 0.5 },
  tail: {
    position: 'absolute',
    bottom: ratioW(12),
    left: ratioW(56),
    width: ratioW(16),
    height: ratioW(16),
    borderRadius: ratioW(3),
    backgroundColor: CommonColors.white,
    transform: [{ rotate: '45deg' }],
  },
  toggle: { position: 'absolute', right: ratioW(12), bottom: 0 },
});
