import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { SUBS } from '#/constants/media';
import { CardRow, type CardRowHandle } from '#/media/subtitle-cards/CardRow';
import type { SubtitleLine } from '#/media/subtitle-cards/follow';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import { MODES, type PartProps } from './watching';

interface Props extends PartProps {
  /** The lines, sorted by their times. */
  lines: readonly SubtitleLine[];
}

/** The lines below the video. They appear once the first one has begun. */
export function Script(props: Props) {
  const { hasPicture, currentTime, script } = props.state;
  const [height, setHeight] = useState(0);
  const isShown = hasPicture && currentTime > 0 && props.lines.length > 0 && height > 0;

  return (
    <View
      style={styles.script}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
    >
      {MODES[script] === SUBS.OFF ? (
        <Text size={16} style={styles.off}>
          Chế độ dịch đã tắt
        </Text>
      ) : (
        isShown && <Cards {...props} height={height} />
      )}
    </View>
  );
}

/**
 * The lines as cards, each as wide as the screen. The cards follow the video, and a swipe moves the video to
 * the line of the new card.
 */
function Cards({ state, lines, send, height }: Props & { height: number }) {
  const { currentIndex, currentTime, isStep } = state;
  const mode = MODES[state.script];
  const row = useRef<CardRowHandle>(null);
  const current = Math.min(Math.max(currentIndex, 0), lines.length - 1);
  /**
   * The index of the card in view. While the learner swipes, it can differ from the video's current line.
   */
  const [place, setPlace] = useState(current);

  const follow = useEffectEvent(() => {
    if (current === place || row.current?.isSwiping()) return;
    setPlace(current);
    row.current?.show(current, isStep);
  });
  // `follow` does nothing while the learner is swiping. So it also runs whenever the time changes, to catch
  // up after the swipe.
  useEffect(() => follow(), [current, currentTime]);

  const hasBegun = currentIndex >= 0;
  const band = Math.min(BAND, height);
  return (
    <View>
      <CardRow
        ref={row}
        cards={lines}
        place={place}
        size={{ width: CommonSize.srcWidth, height, gap: 0 }}
        onPass={setPlace}
        onLand={(index) => send({ type: 'land', index })}
        renderCard={({ script_en, script_vi }) =>
          hasBegun && (
            <View style={[styles.card, { minHeight: band }]}>
              {mode !== SUBS.VIE && (
                <Text size={22} weight="semibold" style={styles.text}>
                  {script_en}
                </Text>
              )}
              {mode !== SUBS.ENG && (
                <Text
                  size={mode === SUBS.VIE ? 22 : 16}
                  weight={mode === SUBS.VIE ? 'semibold' : 'regular'}
                  style={[styles.text, mode === SUBS.ALL && styles.translation]}
                >
                  {script_vi}
                </Text>
              )}
            </View>
          )
        }
      />
      {hasBegun && (
        <>
          <Arrow to="left" height={band} onPress={() => send({ type: 'step', by: -1 })} />
          <Arrow to="right" height={band} onPress={() => send({ type: 'step', by: 1 })} />
        </>
      )}
    </View>
  );
}

interface ArrowProps {
  to: 'left' | 'right';
  height: number;
  onPress: () => void;
}

const Arrow = ({ to, height, onPress }: ArrowProps) => (
  <Pressable
    label={to === 'left' ? 'Câu trước' : 'Câu sau'}
    style={[styles.arrow, { [to]: 0, height }]}
    onPress={onPress}
  >
    <Icon name={to} size={ratioW(24)} color={CommonColors.blue1} />
  </Pressable>
);

const ARROW = ratioW(44);
/** The height of the area below the video in which each line is centred. Only a long line takes up more. */
const BAND = ratioW(240);

const styles = StyleSheet.create({
  script: { flex: 1, overflow: 'hidden' },
  off: { lineHeight: BAND, textAlign: 'center', color: CommonColors.gray12 },
  card: {
    justifyContent: 'center',
    gap: ratioW(12),
    paddingHorizontal: ARROW,
  },
  text: { textAlign: 'center' },
  translation: { color: CommonColors.gray12 },
  arrow: {
    position: 'absolute',
    width: ARROW,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
