import type { ReactNode, Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { Gradient } from '#/components/graphics/Gradient';
import { useOutOfSight } from '#/hooks/out-of-sight';
import { Ground } from '#/platform/drawing/picture';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useNavPadding } from '#/theme/sizes';

import { Pictures } from './pictures';

interface Props {
  /** Gives access to the view, for a picture of the room in a problem report. */
  ref: Ref<View>;
  /**
   * Whether a panel covers the whole room. If so, the room can't be pressed, and screen readers ignore it.
   */
  isCovered: boolean;
  children: ReactNode;
}

/** The room's background, with hills at the bottom and light bulbs at the top. */
export function RoomGround({ ref, isCovered, children }: Props) {
  const paddingTop = useNavPadding();
  return (
    <View {...useOutOfSight(isCovered)} style={styles.ground}>
      <View ref={ref} collapsable={false} style={styles.ground}>
        <Gradient
          colors={[CommonColors.jade_green3, CommonColors.white]}
          angle={180}
          style={[styles.ground, { paddingTop }]}
        >
          <Ground source={Pictures.img_room_hills} style={styles.hills} />
          <Ground source={Pictures.img_room_bulbs} style={[styles.bulbs, { top: paddingTop }]} />
          {children}
        </Gradient>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1 },
  bulbs: { position: 'absolute', left: 0, right: 0, height: ratioW(72) },
  hills: { position: 'absolute', left: 0, right: 0, bottom: 0, height: ratioW(190) },
});
