import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, type IconName } from '#/components/graphics/Icon';
import {
  GlobalSmallToast,
  type GlobalSmallToastHandle,
} from '#/components/toasts/GlobalSmallToast';
import type { RoomToast as Toast } from '#/features/club/club-game/room';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { WATCHING_HEIGHT } from './GlobalWatching';

const LOOKS: Record<Toast['icon'], { name: IconName; color: string }> = {
  check: { name: 'check', color: CommonColors.green },
  topic: { name: 'swap', color: CommonColors.orange4 },
  message: { name: 'send', color: CommonColors.jade_green },
};

const HEIGHTS = { button: ratioW(72), twoButtons: ratioW(140), band: WATCHING_HEIGHT };

interface Props {
  toast?: Toast;
  /** What is at the bottom of the screen, below the toast. */
  above: keyof typeof HEIGHTS;
}

/** Shows the room's short messages. */
export function RoomToast({ toast, above }: Props) {
  const bubble = useRef<GlobalSmallToastHandle>(null);
  const { paddingBottom } = useSafeAreaPadding();
  // The band that spectators see includes the safe area at the bottom.
  const bottom = HEIGHTS[above] + (above === 'band' ? 0 : paddingBottom);

  useEffect(() => {
    if (!toast) return;
    const { name, color } = LOOKS[toast.icon];
    bubble.current?.handleShow(
      toast.text,
      <View style={[styles.disc, { backgroundColor: color }]}>
        <Icon name={name} size={ratioW(22)} color={CommonColors.white} strokeWidth={3} />
      </View>,
    );
  }, [toast]);

  return (
    <GlobalSmallToast
      ref={bubble}
      typeToast={3}
      wrapStyle={[styles.toast, { bottom: bottom + ratioW(16) }]}
    />
  );
}

const DISC = ratioW(44);

const styles = StyleSheet.create({
  toast: { position: 'absolute', maxWidth: ratioW(200), alignSelf: 'center' },
  disc: {
    width: DISC,
    height: DISC,
    borderRadius: DISC / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
