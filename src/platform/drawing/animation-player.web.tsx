import type { AnimationItem } from 'lottie-web';
import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';

import type { AnimationPlayerProps } from './animation-player';
import { watchInView } from './in-view';

// The player is large, so it only loads with the first animation that is shown.
const loadPlayer = () => import('lottie-web/build/player/lottie_light');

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
  // In the browser, the ref of a view is its DOM element.
  const place = useRef<View & HTMLDivElement>(null);
  const finish = useEffectEvent(() => {
    if (!loop) onFinish?.();
  });

  useEffect(() => {
    let animation: AnimationItem | undefined;
    let stopWatching: (() => void) | undefined;
    let isGone = false;
    const start = async () => {
      const [{ default: player }, { default: data }] = await Promise.all([loadPlayer(), source()]);
      if (isGone || !place.current) return;
      animation = player.loadAnimation({
        container: place.current,
        renderer: 'svg',
        loop,
        autoplay: autoPlay,
        // A copy, because the player changes the data, and the same animation may be shown twice.
        animationData: structuredClone(data),
      });
      // Keeps the page from being laid out again with each frame of the animation.
      const picture = place.current.querySelector('svg');
      Object.assign(picture?.style ?? {}, { position: 'absolute', inset: 0, contain: 'strict' });
      animation.setSpeed(duration ? ((data.op - data.ip) * 1000) / data.fr / duration : speed);
      animation.addEventListener('complete', () => finish());
      if (loop && autoPlay) {
        stopWatching = watchInView(place.current, (isInView) =>
          isInView ? animation?.play() : animation?.pause(),
        );
      }
    };
    start().catch(() => {
      if (!isGone) finish();
    });
    return () => {
      isGone = true;
      stopWatching?.();
      animation?.destroy();
    };
  }, [source, loop, autoPlay, speed, duration]);

  return <View ref={place} style={[{ pointerEvents: 'none' }, style]} aria-hidden />;
}
