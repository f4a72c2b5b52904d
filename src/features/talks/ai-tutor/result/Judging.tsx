import { StyleSheet, View } from 'react-native';

import { AnimationRegistry } from '#/assets/animations';
import { Text } from '#/components/Text';
import { AnimationPlayer } from '#/platform/drawing/animation-player';
import { ratioW } from '#/theme/scale';

const TEXT = 'Quibo GPT đang chấm điểm bài nói của bạn, chờ chút nha!';

/** Shown while the server judges the talk. */
export const Judging = () => (
  <View accessibilityRole="progressbar" accessibilityLabel={TEXT} style={styles.judging}>
    <AnimationPlayer source={AnimationRegistry.cooking} style={styles.animation} />
    <Text size={16} weight="semibold" style={styles.text}>
      {TEXT}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  judging: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: ratioW(32) },
  animation: { width: ratioW(230), height: ratioW(276) },
  text: { marginTop: ratioW(16), textAlign: 'center', lineHeight: ratioW(24) },
});
