import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { navigate } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** Opens the list of spoken tests. */
export const ButtonTest = () => (
  <Pressable
    activeOpacity={0.5}
    style={styles.card}
    onPress={() => navigate(SCREEN_NAME.LIST_TESTING_CERTIFICATE_SCREEN)}
  >
    <View style={styles.seal}>
      <Icon name="medal" size={ratioW(22)} color={CommonColors.orange4} />
    </View>
    <Text size={16} weight="semibold" style={styles.title}>
      Kiểm tra trình độ nói
    </Text>
    <Icon name="right" size={ratioW(24)} />
  </Pressable>
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: ratioW(12),
    width: ratioW(343),
    height: ratioW(64),
    marginTop: ratioW(18),
    paddingHorizontal: ratioW(16),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
    boxShadow: `0 2px 12px ${CommonColors.shadow}`,
  },
  seal: {
    alignItems: 'center',
    justifyContent: 'center',
    width: ratioW(40),
    height: ratioW(40),
    borderRadius: ratioW(20),
    backgroundColor: CommonColors.orange5,
  },
  title: { flex: 1 },
});
