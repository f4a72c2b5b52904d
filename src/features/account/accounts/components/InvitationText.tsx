import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

/** The text block of a popup that asks the learner to sign up or to turn on notifications. */
export function InvitationText({ title, description }: { title: string; description: string }) {
  return (
    <View style={styles.block}>
      <Text size={24} weight="semibold" style={styles.title}>
        {title}
      </Text>
      <Text size={16} style={styles.description}>
        {description}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingHorizontal: ratioW(20), gap: ratioH(8) },
  title: { lineHeight: ratioW(34), textAlign: 'center', color: CommonColors.text1 },
  description: { lineHeight: ratioW(24), textAlign: 'center', color: CommonColors.text2 },
});
