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

/** Points in a second below which a drag has come to rest. */
const SLOW = 200;
/** The share of its width by which a card has to be dragged, to make way for the next. */
const ENOUGH = 0.25;

interface Props<Card> {
  ref: Ref<CarouselRef>;
  cards: Card[];
  /** The card that is in the middle at first. */
  first: number;
  renderCard: (card: Card, place: number) => ReactElement;
  /** Follows the card in the middle. */
  progress: SharedValue<number>;
  onSettle: (place: number) => void;
}

/** Cards that a finger or the mouse turns: after the last one comes the first. */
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
    // What is on a card scrolls up and down.
    gesture.config.touchAction = 'pan-y';
    gesture.onEnd(({ velocityX, translationX }) => {
      'worklet';
      if (Math.abs(velocityX) > SLOW) return;
      // Left to itself, the carousel would go back, however far it has been dragged.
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

/** One in the middle, and a neighbour on either side. */
function placeCard(place: number) {
  'worklet';
  return { transform: [{ translateX: SIDE + place * WIDTH }] };
}

const styles = StyleSheet.create({
  row: { width: CommonSize.srcWidth, height: CARD_HEIGHT },
});
