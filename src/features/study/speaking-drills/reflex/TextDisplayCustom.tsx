import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import type { Mark } from '#/features/study/phrase-steps/hidden-words/sentence';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

const HEARD = '#5BDCBA';
const HINT = CommonColors.B_W;

interface Props {
  words: string[];
  /** After a take. */
  marks?: Mark[];
  /** The words are a peek at the answer. */
  isHint?: boolean;
  /** What a screen reader calls the speaker. There is none without a sound. */
  speaker?: string;
  isDisablePlay: boolean;
  onPressVolume: () => void;
}

const isBlank = (word: string) => word.startsWith('_') && word.endsWith('_');

/** A line's speaker, and its words, which may be blanks. */
export function TextDisplayCustom({
  words,
  marks,
  isHint = false,
  speaker,
  isDisablePlay,
  onPressVolume,
}: Props) {
  function lookOf(word: string, place: number) {
    if (marks) return { color: marks[place] ? HEARD : HINT };
    return isHint ? { color: HINT } : undefined;
  }

  return (
    <View style={styles.line}>
      {!!speaker && (
        <Pressable
          label={speaker}
          disabled={isDisablePlay}
          activeOpacity={0.5}
          style={[styles.speaker, isDisablePlay && styles.disabled]}
          onPress={onPressVolume}
        >
          <Icon name="volume" size={ratioW(18)} color={CommonColors.jade_green} />
        </Pressable>
      )}
      <Text size={16} style={styles.words}>
        {words.map((word, place) => (
          <Text
            key={place}
            weight={marks || isBlank(word) ? 'semibold' : undefined}
            style={lookOf(word, place)}
          >
            {`${word} `}
          </Text>
        ))}
      </Text>
    </View>
  );
}

const LINE = ratioW(24);
/** Around the icon, so that a finger finds it. */
const REACH = ratioW(10);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: ratioW(8) },
  speaker: {
    height: LINE + 2 * REACH,
    justifyContent: 'center',
    padding: REACH,
    margin: -REACH,
  },
  disabled: { opacity: 0.4 },
  words: { flexShrink: 1, lineHeight: LINE },
});
