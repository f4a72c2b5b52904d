import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, Vibration, View } from 'react-native';
import Animated, {
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { ratioW } from '#/theme/scale';
import { useNavPadding } from '#/theme/sizes';

import { Icon } from '../graphics/Icon';
import { Text } from '../Text';
import { AboveWindows } from '../windows/AboveWindows';

export interface AlertModalHandle {
  /** Shows a banner. If one is already up, it changes to the new text, but doesn't stay any longer. */
  onShow: (text: string, isError?: boolean) => void;
}

const VIBRATION_MS = 500;
const DROP_MS = 1000;
const STAY_MS = 2500;
const FADE_MS = 500;
/** How long the banner takes to move back up after it has faded out, in milliseconds. */
const RETURN_MS = 200;
const REST_MS = 100;

const HIDDEN_AT = -ratioW(200);

/** A banner that drops from the top edge, stays a while and fades. */
export function AlertModal({ ref }: { ref?: Ref<AlertModalHandle> }) {
  const [alert, setAlert] = useState<{ text: string; isError: boolean } | null>(null);
  const isRunning = useRef(false);
  const shift = useSharedValue(HIDDEN_AT);
  const opacity = useSharedValue(1);
  const top = useNavPadding() + ratioW(40);

  function end() {
    isRunning.current = false;
    setAlert(null);
  }

  function run() {
    Vibration.vibrate(VIBRATION_MS);
    // Runs even if the learner prefers reduced motion. All delays would be skipped otherwise, and nobody
    // would see the banner.
    const anyway = ReduceMotion.Never;
    shift.set(
      withSequence(
        anyway,
        withTiming(0, { duration: DROP_MS }),
        withDelay(STAY_MS + FADE_MS, withTiming(HIDDEN_AT, { duration: RETURN_MS })),
      ),
    );
    opacity.set(
      withSequence(
        anyway,
        withDelay(DROP_MS + STAY_MS, withTiming(0, { duration: FADE_MS })),
        withDelay(
          RETURN_MS,
          withTiming(1, { duration: REST_MS }, () => scheduleOnRN(end)),
        ),
      ),
    );
  }

  useImperativeHandle(ref, () => ({
    onShow(text, isError = true) {
      setAlert({ text, isError });
      if (isRunning.current) return;
      isRunning.current = true;
      run();
    },
  }));

  const dropping = useAnimatedStyle(() => ({
    opacity: opacity.value,
    transform: [{ translateY: shift.value }],
  }));

  if (!alert) return null;
  return (
    <AboveWindows>
      <Animated.View
        pointerEvents="none"
        accessibilityRole="alert"
        accessibilityLiveRegion="polite"
        style={[styles.place, { top }, dropping]}
      >
        {alert.isError ? (
          <View style={[styles.row, styles.error]}>
            <View>
              <Icon name="alert" color={ERROR_COLOR} />
            </View>
            <Text weight="bold" style={styles.text}>
              {alert.text}
            </Text>
          </View>
        ) : (
          <View style={[styles.row, styles.success]}>
            <Text weight="bold" style={[styles.text, styles.successText]}>
              {alert.text}
            </Text>
            <View>
              <Icon name="check-circle" color={SUCCESS_COLOR} />
            </View>
          </View>
        )}
      </Animated.View>
    </AboveWindows>
  );
}

const ERROR_COLOR = '#FF7448';
const SUCCESS_COLOR = '#2BB857';

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: ratioW(8), borderRadius: ratioW(24) },
  error: {
    width: ratioW(340),
    padding: ratioW(16),
    backgroundColor: 'rgba(255, 241, 212, 0.9)',
  },
  success: {
    maxWidth: ratioW(340),
    minHeight: ratioW(44),
    paddingHorizontal: ratioW(10),
    backgroundColor: '#F2FFE7',
  },
  text: { flexShrink: 1, maxWidth: '95%', fontSize: 16, lineHeight: 22, color: ERROR_COLOR },
  successText: { color: SUCCESS_COLOR },
});
