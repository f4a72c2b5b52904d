/*
 * Offers two ways on from here, both taken from `useWaysOn`. The large button leads to the
 * registration by way of `leave`, while the cross calls `startLearning` instead of going back.
 * While `isBusy` is true, a loader is drawn after the content.
 */
import { Image } from 'expo-image';
import { StatusBar } from 'expo-status-bar';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Loading } from '#/components/loaders/Loading';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { navigate } from '#/services/navigation';
import { trackingScreen, trackPress } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { Pictures } from '../pictures';
import { CloseButton } from './CloseButton';
import { useWaysOn } from './start-learning';

/**
 * Used for both the view of the screen and the press on it, so that analytics files them under the
 * same screen.
 */
const SCREEN = SCREEN_TRACKING.LESSON_READY;

/** Tells a guest that the first lesson is ready, and proposes an account. */
export default function RegistrationProposalScreen() {
  // `leave` is given a function to run, so `signUp` must be handed to it and not called in place.
  const { startLearning, leave, isBusy } = useWaysOn();
  const insets = useSafeAreaPadding();
  // React takes what an effect returns for its cleanup function. `void` drops the result of the
  // tracking call, so that nothing is returned.
  useEffect(() => void trackingScreen(SCREEN), []);

  // Tracks the press before it navigates, so the event is logged while this screen is still the
  // current one.
  const signUp = () => {
    trackPress(SCREEN, 'sign_up');
    navigate(SCREEN_NAME.REGISTER_SCREEN);
  };

  // The insets stand after the screen's own style, so whatever they set wins over it.
  return (
    <View style={[styles.screen, insets]}>
      <StatusBar style="dark" />
      <CloseButton color={CommonColors.gray4} onPress={startLearning} />
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <Image source={Pictures.img_register} style={styles.picture} contentFit="contain" />
        <Text accessibilityRole="header" size={24} weight="semibold" style={styles.title}>
          Bài học đã sẵn sàng
        </Text>
        <Text size={16} style={styles.description}>
          {'Tình huống của bạn đã sẵn sàng\nTạo tài khoản để bắt đầu học'}
        </Text>
        <GlobalButton isLinear useShadow text="Tạo tài khoản" onPress={() => leave(signUp)} />
      </ScrollView>
      {isBusy && <Loading />}
    </View>
  );
}

/**
 * With `flexGrow`, the content fills a tall screen, where it is centred, and can still outgrow a
 * short one, where it scrolls. A plain `flex: 1` would hold it to the height of the screen.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: ratioW(24),
    paddingBottom: ratioH(56),
  },
  picture: { width: '100%', height: ratioW(181) },
  title: { marginTop: ratioH(24), lineHeight: ratioW(32), textAlign: 'center' },
  description: {
    marginTop: ratioH(12),
    marginBottom: ratioH(32),
    lineHeight: ratioW(24),
    textAlign: 'center',
    color: CommonColors.gray12,
  },
});
