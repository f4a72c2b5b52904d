import { StatusBar } from 'expo-status-bar';
import { ActivityIndicator, PixelRatio, StyleSheet, View } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { appVersion } from '#/platform/device';
import { Ground } from '#/platform/drawing/picture';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

// The splash is drawn before the rest of the app has loaded. To keep it small, this file doesn't use the
// picture registry or the app's own spinner.

// Displays of low density, such as those of most desktops, get a smaller file, because decoding the large
// one would delay the start.
const picture =
  PixelRatio.get() > 1
    ? require('#/assets/images/start-up/img_splash_screen.png')
    : require('#/assets/images/start-up/img_splash_screen_low_density.png');

/**
 * Shown from the first moment until the first real screen. `onRetry` is given if the app itself could not be
 * loaded.
 */
export function SplashScreen({ onRetry }: { onRetry?: () => void }) {
  return (
    <View style={styles.screen}>
      <StatusBar style="light" hidden={false} />
      <Ground source={picture} style={styles.picture} />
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
