import type { RefObject } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { GlobalLookupHighlightText } from '#/components/markup/GlobalLookupHighlightText';
import type { Lookup } from '#/components/markup/TaggedText';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import type { WatchdogAudioPlayerHandle } from '#/media/players/WatchdogAudioPlayer';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { chatStyles } from './chat-styles';
import { playAgain } from './play-again';

/** The audio player that all chat rows of a step share. */
export type ChatAudioRef = RefObject<Pick<WatchdogAudioPlayerHandle, 'handlePlay'> | null>;

interface SpeakerProps {
  audio?: string;
  /** The label of the speaker button. Default: "Nghe lại". */
  audioLabel?: string;
  audioRef: ChatAudioRef;
}

/** The button that plays a line again. */
const SpeakerButton = ({ audio, audioLabel = 'Nghe lại', audioRef }: SpeakerProps) => (
  <Pressable
    label={audioLabel}
    disabled={!audio}
    style={styles.speaker}
    onPress={() => playAgain(audioRef.current, audio ?? '')}
  >
    <Icon
      name="volume"
      size={ratioW(20)}
      color={audio ? CommonColors.jade_green : CommonColors.gray11}
    />
  </Pressable>
);

const TranslatedLine = ({ text }: { text?: string }) =>
  !!text && (
    <Text size={12} style={styles.translation}>
      {text}
    </Text>
  );

export interface ChatTextProps extends SpeakerProps {
  isUser?: boolean;
  /** The text, which may contain tags. */
  text?: string;
  textStyle?: StyleProp<TextStyle>;
  /** Changes the style of tags, or defines new tags. */
  customLookup?: Lookup;
  textTranslate?: string;
  /** Shows the speaker button on the learner's side as well. */
  isAlwaysShowButtonAudio?: boolean;
}

/** The text of a bubble, with its translation and speaker button. */
export const ChatText = ({
  isUser = false,
  text,
  textStyle,
  customLookup,
  textTranslate,
  isAlwaysShowButtonAudio = false,
  ...speaker
}: ChatTextProps) => (
  <View style={styles.row}>
    {(!isUser || isAlwaysShowButtonAudio) && <SpeakerButton {...speaker} />}
    <View style={styles.texts}>
      <GlobalLookupHighlightText
        customLookup={customLookup}
        style={[chatStyles.t, styles.text, textStyle]}
      >
        {text}
      </GlobalLookupHighlightText>
      <TranslatedLine text={textTranslate} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  // Enlarges the button's touch area without making the bubble taller.
  speaker: { padding: ratioW(8), marginVertical: ratioW(-8), marginLeft: ratioW(-4) },
  texts: { flexShrink: 1, maxWidth: ratioW(210) },
  text: { color: CommonColors.gray2 },
  translation: { marginTop: ratioW(10), color: '#546E7A' },
});
