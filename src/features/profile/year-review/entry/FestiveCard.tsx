import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { useLeaveOnce } from '#/hooks/leave-once';
import { goBack } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { absoluteStyle } from '#/theme/sizes';

/** A white card above the screen. A tap beside the card closes it. */
export function FestiveCard({ children }: { children: ReactNode }) {
  const close = useLeaveOnce(goBack);
  return (
    <View style={styles.screen}>
      <Pressable label="Đóng" activeOpacity={1} style={styles.dimmed} onPress={close} />
      <View accessibilityViewIsModal style={styles.card}>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  dimmed: { position: 'absolute', ...absoluteStyle, backgroundColor: CommonColors.peri10 },
  card: {
    width: ratioW(343),
    minHeight: ratioW(394),
    alignItems: 'center',
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.white,
    overflow: 'hidden',
  },
});
