import { useEffect, useEffectEvent, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** Milliseconds. */
export const FOLD_MS = 300;

/** A panel that has never been opened isn't there at all. */
export type Fold = 'unopened' | 'opening' | 'open' | 'closing' | 'closed';

export const isUnfolded = (fold: Fold) => fold === 'opening' || fold === 'open';

/** What a panel that has come to rest is. */
export function afterFolding(fold: Fold): Fold {
  if (fold === 'opening') return 'open';
  return fold === 'closing' ? 'closed' : fold;
}

interface Props {
  fold: Fold;
  /** The panel has come to rest. */
  onFolded: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Unfolds its content downwards, and folds it up again. */
export function Folding({ fold, onFolded, style, children }: Props) {
  const openness = useSharedValue(fold === 'open' ? 1 : 0);
  const fullHeight = useSharedValue(0);
  const rest = useEffectEvent(onFolded);

  useEffect(() => {
    if (fold === 'open' || fold === 'closed') {
      openness.set(fold === 'open' ? 1 : 0);
      return;
    }
    const onEnd = () => rest();
    openness.set(
      withTiming(
        fold === 'opening' ? 1 : 0,
        { duration: FOLD_MS, easing: Easing.inOut(Easing.quad) },
        (isFinished) => {
          if (isFinished) scheduleOnRN(onEnd);
        },
      ),
    );
  }, [fold, openness]);

  // An open panel is as high as its content, also while that changes.
  const folding = useAnimatedStyle(() => ({
    height: openness.value === 1 ? 'auto' : openness.value * fullHeight.value,
  }));

  return (
    <Animated.View style={[styles.panel, style, folding]}>
      <View onLayout={({ nativeEvent }) => fullHeight.set(nativeEvent.layout.height)}>
        {children}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ panel: { overflow: 'hidden' } });
