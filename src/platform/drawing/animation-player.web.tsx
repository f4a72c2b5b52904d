import type { AnimationItem } from 'lottie-web';
import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';

import type { AnimationPlayerProps } from './animation-player';

// The player is larger than all animations together: it comes with the first one that is shown.
const loadPlayer = () => import('lottie-web/build/player/lottie_light');

/** Beneath another screen, an endless one would take time from what the learner sees. */
function restUnseen(place: Element, animation: AnimationItem) {
  const watcher = new IntersectionObserver((changes) => {
    if (changes.at(-1)!.isIntersecting) animation.play();
    else animation.pause();
  });
  watcher.observe(place);
  return watcher;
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
  // In the browser a view is an element of the page.
  const place = useRef<View & HTMLDivElement>(null);
  const finish = useEffectEvent(() => {
    if (!loop) onFinish?.();
  });

  useEffect(() => {
    let animation: AnimationItem | undefined;
    let watcher: IntersectionObserver | undefined;
    let isGone = false;
    const start = async () => {
      const [{ default: player }, { default: data }] = await Promise.all([loadPlayer(), source()]);
      if (isGone || !place.current) return;
      animation = player.loadAnimation({
        container: place.current,
        renderer: 'svg',
        loop,
        autoplay: autoPlay,
        // The player writes into what it gets, and the same animation may show twice.
        animationData: structuredClone(data),
      });
      // Or each of its pictures would lay out the whole page anew.
      const picture = place.current.querySelector('svg');
      Object.assign(picture?.style ?? {}, { position: 'absolute', inset: 0, contain: 'strict' });
      animation.setSpeed(duration ? ((data.op - data.ip) * 1000) / data.fr / duration : speed);
      animation.addEventListener('complete', () => finish());
      if (loop && autoPlay) watcher = restUnseen(place.current, animation);
    };
    start().catch(() => {
      if (!isGone) finish();
    });
    return () => {
      isGone = true;
      watcher?.disconnect();
      animation?.destroy();
    };
  }, [source, loop, autoPlay, speed, duration]);

  return <View ref={place} style={[{ pointerEvents: 'none' }, style]} aria-hidden />;
}
