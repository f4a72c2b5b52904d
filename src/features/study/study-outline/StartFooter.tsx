import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { useLeaveOnce } from '#/hooks/leave-once';
import { CommonColors } from '#/theme/colors';
import { useSafeAreaPadding } from '#/theme/sizes';

import { MARGIN } from './outline/look';

/** A footer with the button that starts what the screen introduces. */
export function StartFooter({ text, onStart }: { text: string; onStart: () => void }) {
  const { paddingBottom } = useSafeAreaPadding();
  const start = useLeaveOnce(onStart);

  return (
    <View style={[styles.footer, { paddingBottom: paddingBottom + MARGIN }]}>
      <GlobalButton isLinear text={text} containerStyle={styles.button} onPress={start} />
    </View>
  );
}

const styles = StyleSheet.create({
  footer: {
    padding: MARGIN,
    backgroundColor: CommonColors.white,
    boxShadow: `0 -2px 12px ${CommonColors.shadow4}`,
  },
  button: { width: '100%' },
});
