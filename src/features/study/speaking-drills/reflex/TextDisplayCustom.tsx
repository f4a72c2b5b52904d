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
  /** For each word, whether it was said. Absent if there is no take to show. */
  marks?: Mark[];
  /** Whether the words are the answer, shown as a hint. */
  isHint?: boolean;
  /** The label of the speaker button for screen readers. Absent if there is no sound. */
  speaker?: string;
  isDisablePlay: boolean;
  onPressVolume: () => void;
}

const isBlank = (word: string) => word.startsWith('_') && word.endsWith('_');

/** A message: its speaker button, then its words, some of which may be blanks. */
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
/** The space around the icon that also reacts to presses. */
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
