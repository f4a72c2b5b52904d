import { useEffect, useEffectEvent, useRef, useState, type RefObject } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { SUBS } from '#/constants/media';
import { useOutOfSight } from '#/hooks/out-of-sight';
import { useSwipedCards } from '#/hooks/swiped-cards';
import { snappingCard } from '#/platform/input/snapping-row';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { canSeek } from '../players/GlobalVideoComponent/seeking';
import type { GlobalVideoHandle } from '../players/GlobalVideoComponent/video-props';
import { cardAt, isBeforeAll, lastReachable, type SubtitleLine } from './follow';

interface Props {
  /** In the order of their times. */
  subs: readonly SubtitleLine[];
  videoRef: RefObject<GlobalVideoHandle | null>;
  /** Where the film stands, in seconds. */
  timeNow: RefObject<number>;
  /** Seconds. */
  durationVideo: number;
  /** One of `SUBS`. Without subtitles the row is out of sight, and still follows the film. */
  typeSub: string;
}

export const CARD_WIDTH = ratioW(317);
export const CARD_HEIGHT = ratioW(159);
const GAP = ratioW(8);
const STEP = CARD_WIDTH + GAP;

/** Milliseconds. */
const FOLLOW_EVERY = 400;
/** So many cards are drawn to each side of the one in view. */
const REACH = 2;

/** The lines of a film, one card in view. They follow the film, and a chosen line takes it along. */
export function Sub({ subs, videoRef, timeNow, durationVideo, typeSub }: Props) {
  const row = useRef<ScrollView>(null);
  const [indexSwipe, setIndexSwipe] = useState(0);
  /** The line of the film; a swipe may have gone on from there. */
  const line = useRef(0);
  const last = lastReachable(subs, durationVideo);

  function show(place: number) {
    line.current = place;
    setIndexSwipe(place);
    row.current?.scrollTo({ x: place * STEP });
  }

  function playFrom(place: number) {
    const start = subs[place]?.start_time;
    if (start === undefined) return;
    endSwipe();
    show(place);
    videoRef.current?.playTo(start / 1000);
    videoRef.current?.changePause(false, false);
  }

  const { rowProps, isSwiping, endSwipe } = useSwipedCards(row, {
    step: STEP,
    onPass: setIndexSwipe,
    onLand(place) {
      if (place !== line.current) playFrom(place);
    },
  });

  const followed = useRef<number>(undefined);
  const follow = useEffectEvent(() => {
    const position = timeNow.current;
    // While the film stands still, the cards are the learner's.
    if (position === followed.current) return;
    if (isSwiping() && !isBeforeAll(subs, position)) return;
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
  const first = Math.max(0, indexSwipe - REACH);
  return (
    <View {...reach} style={[styles.strip, isOff && styles.unseen]}>
      <Arrow to="left" isOpen={indexSwipe > 0} onPress={() => playFrom(indexSwipe - 1)} />
      <ScrollView
        ref={row}
        horizontal
        scrollEnabled={canSeek}
        showsHorizontalScrollIndicator={false}
        {...rowProps}
        style={[styles.row, rowProps.style]}
      >
        <Places count={subs.length} />
        {subs.slice(first, indexSwipe + REACH + 1).map((sub, place) => (
          <View
            key={first + place}
            style={[styles.card, { left: (first + place) * STEP + GAP / 2 }]}
          >
            {typeSub !== SUBS.VIE && (
              <Text size={16} style={styles.text}>
                {sub.script_en}
              </Text>
            )}
            {(typeSub === SUBS.VIE || typeSub === SUBS.ALL) && (
              <Text size={16} style={styles.text}>
                {sub.script_vi}
              </Text>
            )}
          </View>
        ))}
      </ScrollView>
      <Arrow to="right" isOpen={indexSwipe < last} onPress={() => playFrom(indexSwipe + 1)} />
    </View>
  );
}

/** Where the cards come to rest, also those that are not drawn. */
const Places = ({ count }: { count: number }) =>
  Array.from({ length: count }, (_, place) => (
    <View key={place} style={[styles.place, snappingCard]} />
  ));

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
  strip: { flexDirection: 'row', height: CARD_HEIGHT, alignSelf: 'center' },
  unseen: { opacity: 0 },
  row: { flexGrow: 0, width: STEP },
  place: { width: STEP, height: CARD_HEIGHT },
  card: {
    position: 'absolute',
    width: CARD_WIDTH,
    height: CARD_HEIGHT,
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
