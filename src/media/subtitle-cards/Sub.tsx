import { useEffect, useEffectEvent, useRef, useState, type ReactNode, type RefObject } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { SUBS } from '#/constants/media';
import { useOutOfSight } from '#/hooks/out-of-sight';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { canSeek } from '../players/GlobalVideoComponent/seeking';
import type { GlobalVideoHandle } from '../players/GlobalVideoComponent/video-props';
import { CardRow, type CardRowHandle } from './CardRow';
import { cardAt, isBeforeAll, lastReachable, type SubtitleLine } from './follow';

interface Props {
  /** The lines, sorted by their times. */
  subs: readonly SubtitleLine[];
  videoRef: RefObject<GlobalVideoHandle | null>;
  /** The film's position, in seconds. */
  timeNow: RefObject<number>;
  /** The film's length, in seconds. */
  durationVideo: number;
  /** One of `SUBS`. With `SUBS.OFF`, the row is invisible, but still follows the film. */
  typeSub: string;
  /** The row's height, in points. */
  height?: number;
  /** Renders the content of a card. By default, a card shows the English text. */
  renderLine?: (line: SubtitleLine) => ReactNode;
}

export const CARD_WIDTH = ratioW(317);
export const CARD_HEIGHT = ratioW(159);
const GAP = ratioW(8);

/** How often the cards follow the film, in milliseconds. */
const FOLLOW_EVERY = 400;

const plainLine = ({ script_en }: SubtitleLine) => (
  <Text size={16} style={styles.text}>
    {script_en}
  </Text>
);

/**
 * The lines of a film as cards, of which one is in view. The cards follow the film, and choosing a card
 * moves the film to its line.
 */
export function Sub({
  subs,
  videoRef,
  timeNow,
  durationVideo,
  typeSub,
  height = CARD_HEIGHT,
  renderLine = plainLine,
}: Props) {
  const row = useRef<CardRowHandle>(null);
  const [indexSwipe, setIndexSwipe] = useState(0);
  /** The line that the film has reached. During a swipe, another card may be in view. */
  const line = useRef(0);
  const last = lastReachable(subs, durationVideo);

  function show(place: number) {
    line.current = place;
    setIndexSwipe(place);
    row.current?.show(place);
  }

  function playFrom(place: number) {
    const start = subs[place]?.start_time;
    if (start === undefined) return;
    show(place);
    videoRef.current?.playTo(start / 1000);
    videoRef.current?.changePause(false, false);
  }

  const followed = useRef<number>(undefined);
  const follow = useEffectEvent(() => {
    const position = timeNow.current;
    // Does nothing while the film is paused. Otherwise, a swipe before the film's first line would be
    // undone.
    if (position === followed.current) return;
    if (row.current?.isSwiping() && !isBeforeAll(subs, position)) return;
    followed.current = position;
    const place = cardAt(subs, position, last);
    if (place !== undefined && place !== indexSwipe) show(place);
  });
  useEffect(() => {
    const timer = setInterval(() => follow(), FOLLOW_EVERY);
    return () => clearInterval(timer);
  }, []);

  const isOff = typeSub === SUBS.OFF;
  const reach = useOutOfSight(isOff);
  return (
    <View {...reach} style={[styles.strip, { height }, isOff && styles.unseen]}>
      <Arrow to="left" isOpen={indexSwipe > 0} onPress={() => playFrom(indexSwipe - 1)} />
      <CardRow
        ref={row}
        cards={subs}
        place={indexSwipe}
        size={{ width: CARD_WIDTH, height, gap: GAP }}
        onPass={setIndexSwipe}
        onLand={(place) => {
          if (place !== line.current) playFrom(place);
        }}
        renderCard={(each) => <View style={styles.card}>{renderLine(each)}</View>}
      />
      <Arrow to="right" isOpen={indexSwipe < last} onPress={() => playFrom(indexSwipe + 1)} />
    </View>
  );
}

interface ArrowProps {
  to: 'left' | 'right';
  isOpen: boolean;
  onPress: () => void;
}

const Arrow = ({ to, isOpen, onPress }: ArrowProps) => (
  <View style={styles.arrow}>
    {canSeek && isOpen && (
      <Pressable
        label={to === 'left' ? 'Câu trước' : 'Câu sau'}
        hitSlop={15}
        style={styles.arrowButton}
        onPress={onPress}
      >
        <Icon name={to} size={ratioW(20)} color={CommonColors.blue1} />
      </Pressable>
    )}
  </View>
);

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', alignSelf: 'center' },
  unseen: { opacity: 0 },
  card: {
    flex: 1,
    padding: ratioW(8),
    alignItems: 'center',
    justifyContent: 'center',
    gap: ratioW(8),
    borderWidth: 2,
    borderColor: CommonColors.border,
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.white,
  },
  text: { textAlign: 'center' },
  arrow: { width: ratioW(25), alignItems: 'center', justifyContent: 'center' },
  arrowButton: { padding: ratioW(2) },
});
