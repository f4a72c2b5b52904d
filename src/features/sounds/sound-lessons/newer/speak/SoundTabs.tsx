/*
 * Draws one tab for each sound, with a highlight that slides beneath them. The highlight follows
 * the shared value `slide`, while the selected tab follows `active`. The parent animates `slide`
 * first and changes `active` when the movement is over, so the two differ for a moment. Presses
 * are only reported, and nothing moves until the parent reacts.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { DoneMark } from '#/features/study/study-outline/DoneMark';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  /** The sound of each tab, between slashes. */
  sounds: readonly string[];
  /**
   * The index of the tab that is marked as selected. It doesn't move the highlight.
   */
  active: number;
  /** Whether each word has been said well or often enough. */
  done: readonly boolean[];
  /**
   * The position of the highlight, from 0 for the first tab to 1 for the second. It is animated along with
   * the words.
   */
  slide: SharedValue<number>;
  isDisabled: boolean;
  /**
   * Gets the index of the pressed tab, even if that tab is already active, so the caller has to
   * ignore such a press.
   */
  onPress: (place: number) => void;
}

/**
 * The width of a tab is also the distance the highlight travels. With `slide` at 0.5 it has moved
 * 48 of 96, before scaling, and covers half of each tab.
 */
const ITEM_ACTIVE_WIDTH = ratioW(96);

export function SoundTabs({ sounds, active, done, slide, isDisabled, onPress }: Props) {
  const sliding = useAnimatedStyle(() => ({
    transform: [{ translateX: slide.get() * ITEM_ACTIVE_WIDTH }],
  }));

  // The highlight comes before the tabs so that their text is drawn on top of it.
  return (
    <View role="tablist" style={styles.bar}>
      <Animated.View style={[styles.tab, styles.highlight, sliding]} aria-hidden />
      {sounds.map((sound, place) => (
        <Pressable
          key={place}
          role="tab"
          selected={place === active}
          disabled={isDisabled}
          style={styles.tab}
          onPress={() => onPress(place)}
        >
          <Text size={24}>{sound}</Text>
          {done[place] && (
            <View style={styles.done} aria-hidden>
              <DoneMark size={ratioW(16)} />
            </View>
          )}
        </Pressable>
      ))}
    </View>
  );
}

/**
 * An absolutely positioned view ignores the padding of its parent, so the highlight repeats this
 * value as `top` and `left` to lie exactly on the first tab.
 */
const PADDING = ratioW(4);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignSelf: 'center',
    marginTop: ratioW(16),
    padding: PADDING,
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white2,
  },
  tab: {
    width: ITEM_ACTIVE_WIDTH,
    height: ratioW(50),
    alignItems: 'center',
    justifyContent: 'center',
  },
  done: { position: 'absolute', top: ratioW(4), right: ratioW(4) },
  highlight: {
    position: 'absolute',
    top: PADDING,
    left: PADDING,
    borderRadius: ratioW(12),
    backgroundColor: CommonColors.white,
    boxShadow: `0 2px 6px ${CommonColors.shadow4}`,
  },
});
