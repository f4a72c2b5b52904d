import { StatusBar } from 'expo-status-bar';
import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useDispatch } from 'react-redux';

import { Images } from '#/assets/images';
import { GlobalButton } from '#/components/buttons/GlobalButton';
import { GlobalErrorBoundries } from '#/components/failures/GlobalErrorBoundries';
import { ElementAnimation } from '#/components/graphics/ElementAnimation';
import { Loading } from '#/components/loaders/Loading';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { showError } from '#/components/toasts/toast-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { DD_RUM_SERVICE } from '#/constants/tracking';
import { openHomeOf } from '#/features/account/way-in/enter-app';
import { getLevelAction } from '#/features/account/way-in/requests';
import { Image } from '#/platform/drawing/image';
import { monitoring } from '#/services/monitoring';
import { getPreviousRoute, navigate } from '#/services/navigation';
import { trackingScreen, trackPress } from '#/services/tracking';
import { updateStatusFirstLogin } from '#/store/flags';
import { useShallowEqualSelector } from '#/store/selectors';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { ErrorBoundariesHeader } from '../components/ErrorBoundariesHeader';
import { Pictures } from '../pictures';

const SCREEN = SCREEN_TRACKING.BEGIN;
const START = `${SCREEN}_press_button_start`;
const LOGIN = `${SCREEN}_press_button_login`;
const service = DD_RUM_SERVICE.ONBOARD;

/** How far each element rises into its place, in points. */
const RISE = 28;

/** The stages of the entrance animation: three waves, and then `done`, when the buttons start to work. */
type Wave = 'badges' | 'texts' | 'buttons' | 'done';
const WAVES: Wave[] = ['badges', 'texts', 'buttons', 'done'];

function Entrance() {
  const dispatch = useDispatch();
  const isFirstLogin = useShallowEqualSelector((state) => state.app.isFirstLogin);
  const [isDrawnAtOnce] = useState(isFirstLogin);
  const [wave, setWave] = useState<Wave>('badges');
  const [requestLevel, isLoading] = useRequest(getLevelAction);
  const insets = useSafeAreaPadding();

  const leaveEntrance = () =>
    monitoring.stopView(SCREEN, {
      interaction_reason: 'onboarding_animation',
      source: getPreviousRoute() ?? undefined,
      service,
    });

  const begin = useEffectEvent(() => {
    trackingScreen(SCREEN);
    monitoring.startView(SCREEN, { source: getPreviousRoute() ?? undefined, service });
  });
  useEffect(() => begin(), []);

  const handleStart = () => {
    const step = { service, interaction_flow: START, source: 'api' };
    monitoring.startAction(START, step);
    trackPress(SCREEN, 'get_started');
    requestLevel({
      data: {},
      onSuccess: (level) => {
        monitoring.stopAction(START, step);
        openHomeOf(level);
      },
      onFail: (failure) => {
        showError({ title: failure.message });
        monitoring.stopAction(START, step);
        monitoring.addError(START, {
          error: failure,
          error_code: failure.status ?? START,
          service,
          interaction_flow: START,
        });
      },
    });
  };

  const handleLogin = () => {
    monitoring.addAction(LOGIN, { service, interaction_flow: LOGIN, source: 'navigation' });
    navigate(SCREEN_NAME.LOGIN_SCREEN);
    dispatch(updateStatusFirstLogin({ data: { isFirstLogin: true } }));
  };

  const isDone = isDrawnAtOnce || wave === 'done';
  const rising = (
    shownFrom: Wave,
    duration: number,
    content: ReactNode,
    { onDone, style }: { onDone?: () => void; style?: ViewStyle } = {},
  ) => (
    <ElementAnimation
      isShow={WAVES.indexOf(wave) >= WAVES.indexOf(shownFrom)}
      duration={duration}
      customValueTranslateY={RISE}
      disableAnimated={isDrawnAtOnce}
      onAnimationDone={onDone}
      containerStyle={style}
    >
      {content}
    </ElementAnimation>
  );

  return (
    <View style={styles.screen}>
      <StatusBar hidden />
      <Image source={Pictures.img_bg_splash} style={styles.background} contentFit="cover" />
      <View style={[styles.content, insets]}>
        <View style={styles.header}>
          {rising(
            'badges',
            750,
            <Image source={Pictures.img_starting_logo} style={styles.logo} contentFit="contain" />,
          )}
          <View style={styles.badges}>
            {rising(
              'badges',
              1000,
              <Image
                source={Pictures.img_starting_no1store}
                style={styles.badge}
                contentFit="contain"
              />,
              { onDone: () => setWave('texts') },
            )}
            {rising(
              'badges',
              1500,
              <Image
                source={Pictures.img_starting_achievement}
                style={styles.badge}
                contentFit="contain"
              />,
            )}
          </View>
        </View>

        <View style={styles.body}>
          {rising(
            'badges',
            1500,
            <Image source={Images.img_lumora} style={styles.quibo} contentFit="contain" />,
            { style: styles.shrinking },
          )}
          {rising(
            'texts',
            1000,
            <Text size={28} weight="bold" style={styles.title}>
              Chào mừng bạn đến với The Lumora
            </Text>,
            { onDone: () => setWave('buttons') },
          )}
          {rising(
            'texts',
            1500,
            <Text size={16} style={styles.subtitle}>
              Việc học nói tiếng Anh của bạn chưa bao giờ dễ dàng đến thế!
            </Text>,
          )}
        </View>

        <View style={styles.footer}>
          {rising(
            'buttons',
            1000,
            <GlobalButton
              isLinear
              useShadow
              text="Bắt đầu ngay"
              disabled={!isDone}
              containerStyle={styles.opaque}
              onPress={handleStart}
            />,
          )}
          {rising(
            'buttons',
            1250,
            <Pressable label="login" disabled={!isDone} style={styles.login} onPress={handleLogin}>
              <Text size={16} weight="semibold" style={styles.loginText}>
                Tôi đã có tài khoản
              </Text>
            </Pressable>,
            {
              onDone: () => {
                setWave('done');
                leaveEntrance();
              },
            },
          )}
        </View>
      </View>
      {isLoading && <Loading />}
    </View>
  );
}

/** The first screen for learners who aren't signed in. */
export default function NewStartScreen() {
  return (
    <GlobalErrorBoundries fallBackComponent={ErrorBoundariesHeader}>
      <Entrance />
    </GlobalErrorBoundries>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.blue1 },
  background: { ...StyleSheet.absoluteFill },
  content: { flex: 1, justifyContent: 'space-between', gap: ratioH(16) },
  header: { alignItems: 'center', marginTop: ratioH(72), gap: ratioH(16) },
  logo: { width: ratioW(220), height: ratioW(72) },
  badges: { flexDirection: 'row', gap: ratioW(12) },
  badge: { width: ratioW(144), height: ratioW(72) },
  body: { flexShrink: 1, alignItems: 'center', paddingHorizontal: ratioW(32), gap: ratioH(12) },
  // On a short screen, Quibo shrinks to make room for the buttons.
  shrinking: { flexShrink: 1 },
  quibo: { flexShrink: 1, width: ratioW(190), height: ratioW(190) },
  title: { lineHeight: ratioW(38), color: CommonColors.white, textAlign: 'center' },
  subtitle: { lineHeight: ratioW(24), color: CommonColors.white, textAlign: 'center' },
  footer: { alignItems: 'center', marginBottom: ratioH(40), gap: ratioH(8) },
  // Keeps the disabled button opaque, because the entrance animation already fades it in.
  opaque: { opacity: 1 },
  login: { paddingVertical: ratioW(12), paddingHorizontal: ratioW(24) },
  loginText: { color: CommonColors.white },
});
