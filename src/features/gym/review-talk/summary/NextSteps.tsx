/*
 * Turns a list of ways on into a column of buttons, in the order given, above the safe area at the
 * bottom. A press doesn't run its `go` directly: it hands it to one `leave` callback that all the
 * buttons share.
 */
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { useLeaveOnce } from '#/hooks/leave-once';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import type { WayOn } from './ways-on';

/** The buttons below a summary, for what the learner can do next. */
export function NextSteps({ ways }: { ways: readonly WayOn[] }) {
  const { paddingBottom } = useSafeAreaPadding();
  // The action is an argument instead of being fixed here, so a single guard covers the whole row.
  // With a guard per button, a press on one would not count for the others.
  const leave = useLeaveOnce((go: () => void) => go());
  return (
    <View style={[styles.footer, { paddingBottom: paddingBottom + ratioW(20) }]}>
      {ways.map(({ text, isSecond, go }, index) => (
        <GlobalButton
          key={index}
          text={text}
          isLinear={!isSecond}
          borderRadius={ratioW(16)}
          containerStyle={[styles.button, isSecond && styles.second]}
          textStyle={isSecond && styles.secondText}
          onPress={() => leave(go)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { gap: ratioW(10), paddingTop: ratioW(12), paddingHorizontal: ratioW(16) },
  button: { width: 'auto' },
  second: { borderRadius: ratioW(16), backgroundColor: CommonColors.gray16 },
  secondText: { color: CommonColors.text6 },
});
