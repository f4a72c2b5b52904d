/*
 * Draws the picture at a campaign's address and falls back to a local image when the address is
 * missing or empty, or when loading fails.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { GlobalImage } from '#/components/loaders/GlobalImage';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/**
 * The campaign's picture. If there is none, the mascot is shown, so that the learner has something to press.
 */
export function Banner({ address }: { address?: string }) {
  // Once set, this lasts as long as the component is mounted. A new address is tried only because
  // the popup uses the address as `key`, which mounts a fresh banner.
  const [hasFailed, setFailed] = useState(false);

  if (!address || hasFailed) {
    return (
      <View style={[styles.banner, styles.empty]}>
        <Image source={Images.popup_face_3} style={styles.quibo} />
      </View>
    );
  }
  return (
    <GlobalImage
      source={{ uri: address }}
      contentFit="contain"
      style={styles.banner}
      onError={() => setFailed(true)}
    />
  );
}

/**
 * Picture and fallback share one size, so the popup keeps its layout when loading fails.
 */
const styles = StyleSheet.create({
  banner: { width: ratioW(300), height: ratioW(400) },
  empty: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.jade_green9,
  },
  quibo: { width: ratioW(120), height: ratioW(120) },
});
