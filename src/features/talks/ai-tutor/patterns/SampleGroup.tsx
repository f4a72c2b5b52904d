/*
 * Lists sentences under a heading that names their shared purpose, with an icon if there is one.
 * The group binds each sentence's audio to the press handler, so a card only reports that it was
 * pressed and the parent decides how to play it. A group without samples shows just its heading.
 */
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { DoneMark } from '#/features/study/study-outline/DoneMark';
import { Picture } from '#/platform/drawing/picture';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { SentencePattern, SentenceSample } from './requests';

interface Props {
  /**
   * The group has no named type, so it is taken from the reply's list. NonNullable is needed
   * because that list is optional and undefined can't be indexed.
   */
  group: NonNullable<SentencePattern['sentence_samples']>[number];
  /**
   * Called with undefined if the sample has no audio, so the receiver has to accept that.
   */
  onHear: (audio?: string) => void;
}

/** Sample sentences that serve the same purpose. Pressing one plays it. */
export const SampleGroup = ({ group, onHear }: Props) => (
  <View style={styles.group}>
    <View style={styles.purpose}>
      {!!group.group_icon && <Picture source={{ uri: group.group_icon }} style={styles.icon} />}
      <Text role="heading" size={14} weight="semibold" style={styles.beside}>
        {group.group_description}
      </Text>
    </View>
    {group.samples?.map((sample, index) => (
      <Sample key={index} sample={sample} onHear={() => onHear(sample.audio)} />
    ))}
  </View>
);

/**
 * The `!!` before the translation turns an empty string into false. A bare string outside a Text
 * component is an error in React Native. The done mark needs no such step, because its flag is a
 * boolean.
 */
const Sample = ({ sample, onHear }: { sample: SentenceSample; onHear: () => void }) => (
  <Pressable activeOpacity={0.6} style={styles.card} onPress={onHear}>
    <Icon name="volume" size={ratioW(20)} color={CommonColors.jade_green} />
    <View style={styles.beside}>
      <Text size={16} weight="medium" style={styles.english}>
        {sample.sentence_en}
      </Text>
      {!!sample.sentence_vi && (
        <Text size={14} style={styles.meaning}>
          {sample.sentence_vi}
        </Text>
      )}
    </View>
    {sample.is_done && <DoneMark size={ratioW(20)} />}
  </Pressable>
);

const ICON = ratioW(17);

/**
 * `beside` takes the width left over in its row, so a long sentence wraps instead of pushing the
 * done mark off the card.
 */
const styles = StyleSheet.create({
  group: { gap: ratioW(8), marginTop: ratioW(20), marginHorizontal: ratioW(16) },
  purpose: { flexDirection: 'row', alignItems: 'center', gap: ratioW(8) },
  icon: { width: ICON, height: ICON },
  beside: { flex: 1 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(12),
    padding: ratioW(16),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
  },
  english: { lineHeight: ratioW(24) },
  meaning: { lineHeight: ratioW(20), color: CommonColors.text8 },
});
