/*
 * Turns taps, drags and arrow keys on a row of stars into calls of `onPress` with a number from 1
 * to 5. It keeps no rating of its own: the parent stores the number and passes it back as
 * `rating`. The only state is the row's measured width, which a drag needs to find the star under
 * the finger.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { onArrowKeys } from '#/platform/input/arrow-keys';
import { useDraggedView } from '#/platform/input/mouse-drag';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { starAt, STARS } from './rating';

interface Props {
  /** The number of filled stars. 0 until the learner has chosen. */
  rating: number;
  onPress: (star: number) => void;
  /** Disables taps on the stars, but not dragging across them. */
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Five stars. The learner chooses by a tap, by dragging across them, or with the arrow keys. */
export function Star({ rating, onPress, disabled = false, style }: Props) {
  // Stays 0 until the first layout. `starAt` finds no star in a row of width 0, so a drag before
  // then changes nothing.
  const [width, setWidth] = useState(0);
  const view = useRef<View>(null);
  useDraggedView(view);

  // Activates only after 5 points of sideways movement, which leaves small movements to the taps.
  // The callbacks run on the JS thread because they call `onPress` and read React state.
  const drag = Gesture.Pan()
    .withTestId('stars')
    .runOnJS(true)
    .activeOffsetX([-5, 5])
    .onUpdate(({ x }) => {
      // At x = 120 in a row of 250, each star takes 50 points, so this gives star 3. Positions
      // outside the row are ignored, and so are updates that stay on the current star.
      const star = starAt(x, width);
      if (star && star !== rating) onPress(star);
    });
  // Keeps the result within 1 to 5. From 0, either arrow key chooses star 1.
  const move = (by: -1 | 1) => onPress(Math.min(Math.max(rating + by, 1), STARS.length));

  return (
    <View ref={view} style={style}>
      <GestureDetector gesture={drag}>
        <View
          accessibilityRole="radiogroup"
          style={styles.row}
          onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
          {...onArrowKeys(move, 'horizontal')}
        >
          {STARS.map((star) => (
            <Pressable
              key={star}
              role="radio"
              label={`${star} sao`}
              checked={star === rating}
              disabled={disabled}
              onPress={() => onPress(star)}
            >
              <Icon
                name="star"
                filled
                size={ratioW(40)}
                color={star <= rating ? CommonColors.yellow5 : CommonColors.white4}
              />
            </Pressable>
          ))}
        </View>
      </GestureDetector>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
});
