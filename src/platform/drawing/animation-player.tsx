import LottieView, { type LottieViewProps } from 'lottie-react-native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import type { AnimationData, AnimationSource } from '#/assets/animations';

export interface AnimationPlayerProps {
  source: AnimationSource;
  loop?: boolean;
  /** If false, the animation stays on its first frame. */
  autoPlay?: boolean;
  /** Playback speed. 1 is normal. */
  speed?: number;
  /** How long one round takes, in milliseconds. Overrides `speed`. */
  duration?: number;
  /** Sets the size. The animation keeps its proportions. */
  style?: StyleProp<ViewStyle>;
  /** Called once when an animation that doesn't loop has ended, or can't be shown. */
  onFinish?: () => void;
}

/**
 * Plays an animation that is bundled with the app. It takes no touches and is hidden from screen readers.
 */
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
          // The player reads `autoPlay` only when it mounts, so a change needs a new one.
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
