import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { appVersion } from '#/platform/device';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

// Not through the picture registry, and with the toolkit's own spinner: this is drawn before the
// rest of the app has been loaded.
const picture = require('#/assets/images/start-up/img_splash_screen.png');

/**
 * What the learner sees from the first moment until the first real screen. With `onRetry` the app
 * itself could not be loaded.
 */
export function LaunchPicture({ onRetry }: { onRetry?: () => void }) {
  return (
    <View style={styles.screen}>
      <Image source={picture} style={styles.picture} resizeMode="cover" />
      <View style={styles.footer}>
        {onRetry ? (
          <Pressable onPress={onRetry}>
            <Text size={14} weight="semibold" style={styles.retry}>
              Chưa tải được ứng dụng. Bạn ấn thử lại nha
            </Text>
          </Pressable>
        ) : (
          <ActivityIndicator size={ratioW(32)} color="#24CFA4" />
        )}
        <Text size={14} style={styles.version}>
          Phiên bản {appVersion}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.blue1 },
  picture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  footer: {
    position: 'absolute',
    bottom: ratioW(48),
    left: 0,
    right: 0,
    alignItems: 'center',
    gap: ratioW(20),
  },
  retry: { color: CommonColors.blue1 },
  version: { color: '#455A64' },
});
