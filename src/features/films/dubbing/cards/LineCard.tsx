/*
 * Lays out one line of a dub: a row with the speed and the counter, then the sentence and two more
 * texts in a scrollable area. The card keeps no state of its own. What it shows comes from the dub
 * through DubCards, and presses and lookup errors go back through callbacks. While the tip is
 * shown, the sentence stands alone, without the card's colours.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { LookupText } from '#/features/films/videos/lookup/LookupText';
import { canSeek } from '#/media/players/GlobalVideoComponent/seeking';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { hitSlop } from '#/theme/sizes';

import type { DubbedLine } from '../logic/lines';
import { cardStyles } from './look';

interface Props {
  line: DubbedLine;
  /** The line's number and the number of lines, such as "2/5". */
  counter: string;
  /**
   * How fast the film plays, 1 or 0.75. The button shows the number as it is, as "x1" or "x0.75".
   */
  rate: number;
  /**
   * Whether a take of this line is in progress. Until it has a score, the scores of the last take are
   * hidden.
   */
  isTaken: boolean;
  /** Whether a tip points out the sentence. The rest of the card is hidden meanwhile. */
  isSpotlit: boolean;
  /**
   * Ends the tip. DubCards runs the same function when the learner taps the dimmed area around the
   * card.
   */
  onCloseTip: () => void;
  /**
   * Absent during a take, which keeps the speed it began with. The speed button then stays visible
   * but is disabled.
   */
  onSpeedPress?: () => void;
  /**
   * Receives the message of a failed lookup, which DubCards shows as a notice for three seconds.
   */
  onError: (message: string) => void;
}

/** A card with a line for the learner to say. */
export function LineCard({
  line: { script_en, script_ipa, script_vi, word_stress, result },
  counter,
  rate,
  isTaken,
  isSpotlit,
  onCloseTip,
  onSpeedPress,
  onError,
}: Props) {
  // The status row and the divider turn invisible but stay mounted, so they keep their height
  // above the sentence. Without a tip the value is `false`, which React Native skips in a list of
  // styles.
  const around = isSpotlit && styles.unseen;
  return (
    <View style={[cardStyles.card, styles.card, isSpotlit && styles.bare]}>
      <View style={[styles.status, around]}>
        {canSeek && (
          <Pressable
            label={`Tốc độ ${rate}`}
            hitSlop={hitSlop}
            disabled={!onSpeedPress}
            style={styles.speed}
            onPress={onSpeedPress}
          >
            <Icon name="speed" size={ratioW(16)} color={CommonColors.jade_green2} />
            <Text size={12} weight="semibold" style={styles.rate}>
              x{rate}
            </Text>
          </Pressable>
        )}
        <Text size={14} weight="semibold" style={styles.counter}>
          {counter}
        </Text>
      </View>
      <View style={[styles.divider, around]} />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.texts}>
        <LookupText
          alignTextCenter
          wordStress={word_stress}
          resultData={isTaken ? undefined : result}
          disabled={isTaken}
          textBgColor={isSpotlit ? CommonColors.white : undefined}
          showTooltip={isSpotlit}
          onCloseTooltip={onCloseTip}
          onError={onError}
        >
          {script_en}
        </LookupText>
        {!isSpotlit && (
          <>
            <Text size={14} style={styles.ipa}>
              {script_ipa}
            </Text>
            <Text size={14} style={cardStyles.text}>
              {script_vi}
            </Text>
          </>
        )}
      </ScrollView>
    </View>
  );
}

/**
 * `bare` clears the colours but keeps the border's width and the padding. In `texts`, `flexGrow`
 * lets short texts sit in the middle, while longer ones can still scroll.
 */
const styles = StyleSheet.create({
  card: { flex: 1 },
  bare: { backgroundColor: CommonColors.transparent, borderColor: CommonColors.transparent },
  unseen: { opacity: 0 },
  status: { flexDirection: 'row', alignItems: 'center' },
  speed: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(4),
    paddingVertical: ratioW(3),
    paddingHorizontal: ratioW(8),
    borderRadius: ratioW(12),
    backgroundColor: CommonColors.theme4,
  },
  rate: { color: CommonColors.jade_green2 },
  counter: { marginLeft: 'auto', color: CommonColors.text3 },
  divider: { height: 1, marginVertical: ratioW(10), backgroundColor: CommonColors.border },
  texts: { flexGrow: 1, justifyContent: 'center', gap: ratioW(8) },
  ipa: { textAlign: 'center', color: CommonColors.text3 },
});
