import { StatusBar } from 'expo-status-bar';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { GlobalButton } from '#/components/buttons/GlobalButton';
import { FillingBar } from '#/components/progress/FillingBar';
import { Text } from '#/components/Text';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { isIphoneX, ratioW } from '#/theme/scale';

import type { TransitionParams } from '../route-params';

interface Props extends Omit<TransitionParams, 'toScreen' | 'paramsToScreen'> {
  /** How long the progress bar takes to fill, in milliseconds. */
  duration: number;
  /**
   * Called when the progress bar is full, or when the button that is shown instead of the bar is pressed.
   */
  onDone: () => void;
}

/** An introduction before a lesson, with a picture and a few texts. */
export function TransitionCard({
  title,
  message,
  subMessage,
  thumbnail,
  showProgress,
  progressStyle,
  duration,
  onDone,
}: Props) {
  const [isBroken, setBroken] = useState(false);

  return (
    <View style={styles.screen}>
      <StatusBar style="light" />
      <Image
        source={(!isBroken && thumbnail) || Images.img_transition}
        style={styles.picture}
        contentFit="contain"
        onError={() => setBroken(true)}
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
        <FillingBar duration={duration} style={[styles.track, progressStyle]} onFull={onDone} />
      ) : (
        <GlobalButton isLinear text="Tiếp tục" containerStyle={styles.button} onPress={onDone} />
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
