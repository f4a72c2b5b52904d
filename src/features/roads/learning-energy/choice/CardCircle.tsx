import { useRef, type ReactElement, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue, withTiming, type SharedValue } from 'react-native-reanimated';
import {
  Carousel,
  type CarouselPanGesture,
  type CarouselRef,
} from 'react-native-reanimated-carousel';
import { scheduleOnRN } from 'react-native-worklets';

import { DRAG_AFTER } from '#/components/drag-after';
import { pagesInDraggedView, useDraggedView } from '#/platform/input/mouse-drag';
import { ratioH } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

const WIDTH = CommonSize.srcWidth * 0.75;
const SIDE = (CommonSize.srcWidth - WIDTH) / 2;
export const CARD_HEIGHT = ratioH(380);

/**
 * The speed from which a drag counts as a swipe, in points per second. After a slower drag, the distance
 * decides which card comes to the middle.
 */
const SLOW = 200;
/** How far a card must be dragged for the next one to take its place, as a share of its width. */
const ENOUGH = 0.25;

interface Props<Card> {
  ref: Ref<CarouselRef>;
  cards: Card[];
  /** The index of the card that is in the middle at first. */
  first: number;
  renderCard: (card: Card, place: number) => ReactElement;
  /** Follows the index of the card in the middle, with fractions while the cards move. */
  progress: SharedValue<number>;
  onSettle: (place: number) => void;
}

/** A carousel of cards for finger and mouse. After the last card comes the first. */
export function CardCircle<Card>({
  ref,
  cards,
  first,
  renderCard,
  progress,
  onSettle,
}: Props<Card>) {
  const view = useRef<View>(null);
  useDraggedView(view);
  const offset = useSharedValue(-first * WIDTH);

  const land = (turns: number) => onSettle(((turns % cards.length) + cards.length) % cards.length);

  function configure(gesture: CarouselPanGesture) {
    gesture.activeOffsetX([-DRAG_AFTER, DRAG_AFTER]);
    // Leaves vertical swipes to the browser, so that a card's content can scroll.
    gesture.config.touchAction = 'pan-y';
    gesture.onEnd(({ velocityX, translationX }) => {
      'worklet';
      if (Math.abs(velocityX) > SLOW) return;
      // Without this, a slow drag could end at the old card, however far the learner has dragged it.
      const lead = (0.5 - ENOUGH) * -Math.sign(translationX);
      const turns = Math.round(-offset.get() / WIDTH + lead);
      offset.set(
        withTiming(-turns * WIDTH, undefined, (isThere) => {
          if (isThere) scheduleOnRN(land, turns);
        }),
      );
    });
  }

  return (
    <View ref={view}>
      <Carousel
        ref={ref}
        data={cards}
        renderItem={({ item, index }) => renderCard(item, index)}
        defaultIndex={first}
        loop
        itemSize={WIDTH}
        itemAnimation={placeCard}
        progress={progress}
        scrollOffsetValue={offset}
        onConfigurePanGesture={configure}
        onSnapToItem={onSettle}
        style={[styles.row, pagesInDraggedView]}
        contentContainerStyle={pagesInDraggedView}
      />
    </View>
  );
}

/** Puts the current card in the middle of the screen, with its neighbours peeking in at the sides. */
function placeCard(place: number) {
  'worklet';
  return { transform: [{ translateX: SIDE + place * WIDTH }] };
}

const styles = StyleSheet.create({
  row: { width: CommonSize.srcWidth, height: CARD_HEIGHT },
});
