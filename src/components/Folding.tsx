import { useEffect, useEffectEvent, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** How long a panel takes to unfold or to fold up, in milliseconds. */
export const FOLD_MS = 300;

/** The state of a panel. An `unopened` panel has never been opened, so it needn't be mounted yet. */
export type Fold = 'unopened' | 'opening' | 'open' | 'closing' | 'closed';

export const isUnfolded = (fold: Fold) => fold === 'opening' || fold === 'open';

/** The state of a panel once its animation has ended. */
export function afterFolding(fold: Fold): Fold {
  if (fold === 'opening') return 'open';
  return fold === 'closing' ? 'closed' : fold;
}

interface Props {
  fold: Fold;
  /** Called when the panel has finished unfolding or folding up. */
  onFolded: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A panel that unfolds its content downwards, and folds it up again. */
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

  // The height of an open panel is "auto", so that it follows its content.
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
