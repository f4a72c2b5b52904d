import { StackActions, useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { Image } from 'expo-image';
import { StatusBar } from 'expo-status-bar';
import { StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { GlobalButton } from '#/components/buttons/GlobalButton';
import { FillingBar } from '#/components/progress/FillingBar';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { isIphoneX, ratioW } from '#/theme/scale';

import type { TransitionParams } from '../route-params';

/** Milliseconds in which the bar fills. */
const FILL = 1300;

/** A word before a lesson, which then takes this screen's place: Back leads past it. */
export default function TransitionScreen() {
  const navigation = useNavigation();
  const { key, params } = useRoute<RouteProp<{ TRANSITION: TransitionParams | undefined }>>();
  const { title, message, subMessage, thumbnail, showProgress, progressStyle } = params ?? {};

  function moveOn() {
    const { toScreen, paramsToScreen } = params ?? {};
    const { key: target, routes } = navigation.getState() ?? {};
    const isHere = routes?.some((route) => route.key === key);
    if (!toScreen || !isHere) return;
    const replace = StackActions.replace(toScreen, { ...paramsToScreen });
    navigation.dispatch({ ...replace, source: key, target });
  }

  return (
    <View style={styles.screen}>
      <StatusBar style="light" />
      <Image
        source={thumbnail || Images.img_transition}
        style={styles.picture}
        contentFit="contain"
      />
      {!!title && (
        <Text size={24} weight="semibold" style={styles.title}>
          {title}
        </Text>
      )}
      {!!message && (
        <Text size={16} weight="regular" style={[styles.message, !!subMessage && styles.strong]}>
          {message}
        </Text>
      )}
      {!!subMessage && (
        <Text size={16} weight="regular" style={styles.message}>
          {subMessage}
        </Text>
      )}
      {showProgress ? (
        <FillingBar duration={FILL} style={[styles.track, progressStyle]} onFull={moveOn} />
      ) : (
        <GlobalButton isLinear text="Tiếp tục" containerStyle={styles.button} onPress={moveOn} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    paddingHorizontal: ratioW(24),
    backgroundColor: CommonColors.blue1,
  },
  picture: {
    width: ratioW(297),
    height: ratioW(215),
    marginTop: ratioW(isIphoneX() ? 180 : 117),
    marginBottom: ratioW(55),
  },
  title: { lineHeight: ratioW(30), textAlign: 'center', color: CommonColors.white },
  message: {
    marginTop: ratioW(8),
    lineHeight: ratioW(22),
    textAlign: 'center',
    color: CommonColors.white,
  },
  strong: Fonts.BeVietnamProSemiBold,
  track: { marginTop: ratioW(16) },
  button: { position: 'absolute', bottom: ratioW(48), width: ratioW(327) },
});
