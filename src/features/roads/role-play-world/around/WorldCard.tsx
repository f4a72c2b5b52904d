/*
 * Shows a card with an optional picture, texts and buttons, and animates its arrival and
 * departure. The parent mounts it to open it. A press starts the closing animation, and onClosed
 * reports the chosen action only when that has ended, at which point the parent is expected to
 * unmount the card. The dark layer and the card are animated separately, so the layer can fade
 * while the card grows or shrinks.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { GlobalLookupHighlightText } from '#/components/markup/GlobalLookupHighlightText';
import { Pressable } from '#/components/Pressable';
import { TapShield } from '#/components/TapShield';
import { useTimers } from '#/hooks/timers';
import { Picture } from '#/platform/drawing/picture';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { useMiniGame } from '../mini-game';
import type { CardAction } from '../records';

interface Props {
  picture?: string;
  title?: string;
  content?: string;
  choices?: { label?: string; action?: CardAction }[];
  /** How the card appears. A "fading" card also fades out, the others shrink. */
  entrance: 'fading' | 'growing' | 'at once';
  /** Called once the card has disappeared, with the action of the button that closed it. */
  onClosed: (action?: CardAction) => void;
}

const OPENING = 1000;
/**
 * Sets both the length of the closing animation and the delay before onClosed, so the two can't
 * drift apart.
 */
const CLOSING = 500;

const FADED = { opacity: 0 };
const SMALL = { transform: [{ scale: 0 }] };

/**
 * Names only the starting frame. The animation ends at the element's ordinary style, fully opaque
 * and at full size.
 */
const come = (from: typeof FADED | typeof SMALL, ms = OPENING) => ({
  animationName: { from },
  animationDuration: ms,
  animationTimingFunction: 'ease-out' as const,
});
/**
 * Names only the final frame. The forwards fill holds it after the animation, or the card would
 * flash back to full view before the parent removes it.
 */
const go = (to: typeof FADED | typeof SMALL) => ({
  animationName: { to },
  animationDuration: CLOSING,
  animationTimingFunction: 'ease-in' as const,
  animationFillMode: 'forwards' as const,
});

/**
 * A card above a world. A card with buttons covers everything else until one of them is pressed. A card
 * without buttons is closed by a tap beside it, and the buttons at the top of the world still work.
 */
export function WorldCard({ picture, title, content, choices = [], entrance, onClosed }: Props) {
  const { handlePlayBeep } = useMiniGame();
  const after = useTimers();
  // A ref changes at once, whereas state changes with the next render. A second press before that
  // render would still see the old state and report the action twice. It is never reset, so a card
  // closes once per mount.
  const isPressed = useRef(false);
  const [isClosing, setClosing] = useState(false);
  // Turns false when the picture fails to load, which removes its empty space from the card.
  const [hasPicture, setHasPicture] = useState(!!picture);

  function close(action?: CardAction) {
    if (isPressed.current) return;
    isPressed.current = true;
    handlePlayBeep();
    setClosing(true);
    // The action waits for the animation because it may leave the world or restart it, which would
    // cut the closing short.
    after(CLOSING, () => onClosed(action));
  }

  // A fading card takes 1000 ms to appear. For the others the layer needs only 250 ms, so that it
  // doesn't hold back the card's own entrance. Closing takes 500 ms for all of them.
  const layer = isClosing ? go(FADED) : come(FADED, entrance === 'fading' ? OPENING : CLOSING / 2);
  // For "at once" this is false while the card is open, so it appears at full size, yet it still
  // shrinks on closing. A fading card ignores this value and just fades with the layer.
  const size = isClosing ? go(SMALL) : entrance === 'growing' && come(SMALL);

  return (
    <Animated.View
      accessibilityViewIsModal={choices.length > 0}
      style={[styles.layer, choices.length > 0 && styles.aboveAll, layer]}
    >
      {choices.length === 0 && (
        <Pressable
          label="Đóng"
          activeOpacity={1}
          style={StyleSheet.absoluteFill}
          onPress={() => close()}
        />
      )}
      <Animated.View style={[styles.card, entrance !== 'fading' && size]}>
        <ScrollView style={styles.scroll} contentContainerStyle={styles.texts}>
          {hasPicture && (
            <Picture
              source={picture}
              contentFit="contain"
              style={styles.picture}
              onError={() => setHasPicture(false)}
            />
          )}
          {!!title && (
            <GlobalLookupHighlightText size={16} weight="semibold" style={styles.title}>
              {title}
            </GlobalLookupHighlightText>
          )}
          {!!content && (
            <GlobalLookupHighlightText size={14} style={styles.content}>
              {content}
            </GlobalLookupHighlightText>
          )}
        </ScrollView>
        {choices.length > 0 && (
          <View style={styles.buttons}>
            {choices.map(({ label, action }, index) => (
              <GlobalButton
                key={index}
                isLinear
                text={label}
                containerStyle={styles.button}
                onPress={() => close(action)}
              />
            ))}
          </View>
        )}
      </Animated.View>
      <TapShield />
    </Animated.View>
  );
}

/**
 * The card may take up to 85% of the height. Its scroll area doesn't grow but can shrink, so a
 * short text keeps the card small, and a long one scrolls while the buttons stay in view. The
 * raised zIndex is used only with buttons, which puts such a card above the bar at the top of the
 * world.
 */
const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.back2,
  },
  aboveAll: { zIndex: 1 },
  card: {
    width: ratioW(343),
    maxHeight: '85%',
    paddingVertical: ratioW(24),
    gap: ratioW(20),
    borderRadius: ratioW(28),
    backgroundColor: CommonColors.white,
  },
  scroll: { flexGrow: 0, flexShrink: 1 },
  texts: { alignItems: 'center', gap: ratioW(8), paddingHorizontal: ratioW(24) },
  picture: { width: ratioW(295), height: ratioW(100), marginBottom: ratioW(8) },
  title: { lineHeight: ratioW(28), textAlign: 'center', color: CommonColors.gray2 },
  content: { lineHeight: ratioW(22), textAlign: 'center', color: '#344054' },
  buttons: { alignItems: 'center', gap: ratioW(10) },
  button: { height: ratioW(36) },
});
