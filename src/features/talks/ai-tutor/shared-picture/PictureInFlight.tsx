import { Image } from 'expo-image';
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

import { getFlight, setPhase, subscribeToFlight, VIEW, type Flight } from './flight';

/** As long as the outline's fade is seen. */
const FLIGHT_MS = 400;
const easing = Easing.out(Easing.cubic);
/** What stands over the picture comes back little by little. */
const FADE_MS = 150;

/** Lies over the screens of the tutor's tab, and draws the picture that moves between them. */
export function PictureInFlight() {
  const flight = useSyncExternalStore(subscribeToFlight, getFlight);
  return flight && <Copy key={flight.uri} flight={flight} />;
}

/** After the way in it waits out of sight: on the way back it is loaded already. */
function Copy({ flight: { uri, places, to, phase } }: { flight: Flight }) {
  const [isLoaded, setLoaded] = useState(false);
  /** From 0 on the card to 1 above the outline. */
  const way = useSharedValue(0);
  const opacity = useSharedValue(0);
  const screensTop = use(ScreensTop);

  const fly = useEffectEvent(() => {
    if (phase !== 'waiting') return;
    opacity.set(1);
    // The copy shows with the next frame: until then the picture itself must stay.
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
    // In browsers an animation's first frame may lie before its start.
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
