import { useEffect, type ReactNode } from 'react';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { ModalWindow } from '../windows/ModalWindow';

interface Props {
  children: ReactNode;
  visible: boolean;
  /** Called with false when the learner closes the sheet. */
  setVisible: (isVisible: boolean) => void;
  /** How far the learner has to drag the sheet down to close it. */
  closingDrag?: number;
  backdropOpacity?: number;
  /** Called each time the sheet has fully closed. */
  onHidden?: () => void;
}

/**
 * The sheet follows a finger only after this many points, so that a list in the sheet can begin to scroll
 * first.
 */
const FOLLOW_AFTER = 16;
const BACK_UP = { damping: 500, mass: 1, stiffness: 1000 };

/** A sheet over the dimmed screen. A press beside it or a drag down closes it. */
export function SheetCustom({
  children,
  visible,
  setVisible,
  closingDrag = 50,
  backdropOpacity = 0.4,
  onHidden,
}: Props) {
  const offset = useSharedValue(0);
  /** Where the sheet was when the finger caught it. It may have been on its way back up. */
  const grabbedAt = useSharedValue(0);
  const close = () => setVisible(false);

  // Reset only on opening, because a closing sheet starts from where the finger has let it go.
  useEffect(() => {
    if (visible) offset.set(0);
  }, [offset, visible]);

  const follow = ({ translationY }: { translationY: number }) => {
    'worklet';
    offset.set(Math.max(0, grabbedAt.get() + translationY));
  };
  const drag = Gesture.Pan()
    .withTestId('sheet-drag')
    .activeOffsetY(FOLLOW_AFTER)
    .onStart(() => grabbedAt.set(offset.get()))
    .onUpdate(follow)
    .onEnd((event) => {
      follow(event);
      if (offset.get() >= closingDrag) scheduleOnRN(close);
      else offset.set(withSpring(0, BACK_UP));
    });
  const dragged = useAnimatedStyle(() => ({ transform: [{ translateY: offset.value }] }));

  return (
    <ModalWindow
      isVisible={visible}
      place="bottom"
      backdropOpacity={backdropOpacity}
      onPressOutside={close}
      onHidden={onHidden}
    >
      <GestureDetector gesture={drag}>
        <Animated.View testID="sheet" style={[{ alignItems: 'center', flexShrink: 1 }, dragged]}>
          {children}
        </Animated.View>
      </GestureDetector>
    </ModalWindow>
  );
}
