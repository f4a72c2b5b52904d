import { StyleSheet, View } from 'react-native';

import { Staged, useTimeline } from '#/components/graphics/Staged';
import { clipped } from '#/platform/drawing/clipped';
import { Image } from '#/platform/drawing/image';
import { looping } from '#/platform/drawing/looping';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import { Pictures } from '../pictures';

const Turning = looping({ transform: [{ rotate: '0deg' }] }, { transform: [{ rotate: '360deg' }] });
const TURN_MS = 25_000;

/**
 * When the roofs and the sun begin and finish their entrance, in milliseconds. The clouds appear together
 * with the roofs.
 */
const ROOFS = { from: 300, to: 1300 };
const SUN = { from: 800, to: 1800 };

/** The background of the review: a sun that turns behind two roofs, with clouds below. */
export function Backdrop() {
  const [time] = useTimeline({ length: SUN.to, duration: SUN.to });
  return (
    <View style={[styles.night, clipped]} aria-hidden>
      <Image source={Pictures.bg_review} style={StyleSheet.absoluteFill} />
      <Staged time={time} {...SUN} y={-RAYS / 2} style={styles.sun}>
        <Turning ms={TURN_MS}>
          <Image source={Pictures.sun_rays} style={styles.rays} />
        </Turning>
      </Staged>
      <Staged time={time} {...ROOFS} y={-ROOFS_HEIGHT} style={styles.top}>
        <Image source={Pictures.header} style={styles.header} />
      </Staged>
      <Staged time={time} {...ROOFS} y={SHADOW_HEIGHT} style={styles.foot}>
        <Image source={Pictures.shadow} style={styles.shadow} />
      </Staged>
      <Staged time={time} {...ROOFS} y={SKY_HEIGHT} style={styles.foot}>
        <Image source={Pictures.sky} style={styles.sky} />
      </Staged>
    </View>
  );
}

const WIDTH = CommonSize.srcWidth;
const RAYS = ratioW(528);
const ROOFS_HEIGHT = ratioW(190);
const SHADOW_HEIGHT = ratioW(230);
const SKY_HEIGHT = ratioW(200);

const styles = StyleSheet.create({
  // The background colour is visible until the pictures have loaded.
  night: { ...StyleSheet.absoluteFill, backgroundColor: '#B01830' },
  sun: { position: 'absolute', top: -RAYS / 2, left: (WIDTH - RAYS) / 2 },
  rays: { width: RAYS, height: RAYS },
  top: { position: 'absolute', top: 0 },
  header: { width: WIDTH, height: ROOFS_HEIGHT },
  foot: { position: 'absolute', bottom: 0 },
  shadow: { width: WIDTH, height: SHADOW_HEIGHT },
  sky: { width: WIDTH, height: SKY_HEIGHT },
});
