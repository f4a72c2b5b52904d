import { use, useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { ScreensTop } from '#/components/screens-top';
import { Image } from '#/platform/drawing/image';

import { getFlight, setPhase, subscribeToFlight, VIEW, type Flight } from './flight';

/**
 * How long a situation's picture takes to move between the situation's card and its outline screen, in
 * milliseconds. The screen takes about as long to fade in.
 */
const FLIGHT_MS = 400;
const easing = Easing.out(Easing.cubic);
/**
 * The copy of the picture fades out over this many milliseconds at the end, so that the texts and icons
 * beneath it reappear gradually.
 */
const FADE_MS = 150;

/**
 * Draws a situation's picture while it moves between the situation's card on the tutor's home and its
 * outline screen. This must be rendered above all screens of the Quibo tab.
 */
export function PictureInFlight() {
  const flight = useSyncExternalStore(subscribeToFlight, getFlight);
  return flight && <Copy key={flight.uri} flight={flight} />;
}

/**
 * The copy of the picture that moves. While the outline is open, it stays mounted but invisible, so that it
 * has already loaded for the way back.
 */
function Copy({ flight: { uri, places, to, phase } }: { flight: Flight }) {
  const [isLoaded, setLoaded] = useState(false);
  /** Progress of the movement, from 0 at the card to 1 at the top of the outline. */
  const way = useSharedValue(0);
  const opacity = useSharedValue(0);
  const screensTop = use(ScreensTop);

  const fly = useEffectEvent(() => {
    if (phase !== 'waiting') return;
    opacity.set(1);
    // The copy becomes visible in the next frame. The original picture must stay until then.
    requestAnimationFrame(() => requestAnimationFrame(() => setPhase('up')));
    const end = to === 'header' ? 1 : 0;
    way.set(1 - end);
    way.set(
      withTiming(end, { duration: FLIGHT_MS, easing }, (hasArrived) => {
        if (!hasArrived) return;
        scheduleOnRN(setPhase, 'over');
        opacity.set(withTiming(0, { duration: FADE_MS }));
      }),
    );
  });
  useEffect(() => {
    if (isLoaded) fly();
  }, [isLoaded, places, to]);

  const moving = useAnimatedStyle(() => {
    // In browsers, the first frame of an animation can be timed before its start. The value is out of range
    // then.
    const gone = Math.min(Math.max(way.value, 0), 1);
    const at = (side: keyof typeof places.card) =>
      places.card[side] + (places.header[side] - places.card[side]) * gone;
    return {
      opacity: opacity.value,
      left: at('px'),
      top: at('py') - screensTop,
      width: at('width'),
      height: at('height'),
      borderRadius: at('corner'),
    };
  });

  return (
    <Animated.View pointerEvents="none" style={[styles.copy, moving]}>
      <Image
        source={uri}
        style={styles.picture}
        contentFit="cover"
        contentPosition={VIEW}
        onLoad={() => setLoaded(true)}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  copy: { position: 'absolute', overflow: 'hidden' },
  picture: { flex: 1 },
});
