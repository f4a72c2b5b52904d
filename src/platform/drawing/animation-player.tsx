import LottieView, { type LottieViewProps } from 'lottie-react-native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import type { AnimationData, AnimationSource } from '#/assets/animations';

export interface AnimationPlayerProps {
  source: AnimationSource;
  loop?: boolean;
  /** Without it the animation rests on its first picture. */
  autoPlay?: boolean;
  /** 1 is its own speed. */
  speed?: number;
  /** How long one round takes, in milliseconds, in place of `speed`. */
  duration?: number;
  /** Gives the size; the animation keeps its proportions in it. */
  style?: StyleProp<ViewStyle>;
  /** Called once when an animation that doesn't loop has ended, or can't be shown. */
  onFinish?: () => void;
}

/** Plays a packaged animation. It takes no touches and says nothing to a screen reader. */
export function AnimationPlayer({
  source,
  loop = true,
  autoPlay = true,
  speed = 1,
  duration,
  style,
  onFinish,
}: AnimationPlayerProps) {
  const [loaded, setLoaded] = useState<{ source: AnimationSource; data: AnimationData }>();
  const finish = useEffectEvent(() => {
    if (!loop) onFinish?.();
  });

  useEffect(() => {
    let isGone = false;
    source().then(
      ({ default: data }) => {
        if (!isGone) setLoaded({ source, data });
      },
      () => {
        if (!isGone) finish();
      },
    );
    return () => {
      isGone = true;
    };
  }, [source]);

  const data = loaded?.source === source ? loaded.data : undefined;
  return (
    <View
      style={style}
      pointerEvents="none"
      accessibilityElementsHidden
      importantForAccessibility="no-hide-descendants"
    >
      {data && (
        <LottieView
          // The player starts by itself only when it is new.
          key={String(autoPlay)}
          source={data as LottieViewProps['source']}
          style={StyleSheet.absoluteFill}
          loop={loop}
          autoPlay={autoPlay}
          speed={duration ? ((data.op - data.ip) * 1000) / data.fr / duration : speed}
          onAnimationFinish={(isCancelled) => {
            if (!isCancelled && !loop) onFinish?.();
          }}
          onAnimationFailure={() => {
            if (!loop) onFinish?.();
          }}
        />
      )}
    </View>
  );
}
