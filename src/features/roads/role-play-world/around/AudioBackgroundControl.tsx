/*
 * Draws a bar with two round buttons over the world. Leaving is up to the parent, while the mute
 * state comes from the shared music, so the icon and the label follow it.
 */
import { StyleSheet, View } from 'react-native';

import { Icon, type IconName } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { CommonColors } from '#/theme/colors';

import { useMiniGame } from '../mini-game';

/** The buttons at the top of a world, which leave it and mute its music. */
export function AudioBackgroundControl({ onLeave }: { onLeave: () => void }) {
  // The icon shows the present state, but the label names what a press will do: while muted, it
  // offers to turn the sound on.
  const { isMuted, toggle } = useMiniGame().music;
  return (
    <View style={styles.bar}>
      <Disc icon="x" label="Thoát" onPress={onLeave} />
      <Disc
        icon={isMuted ? 'volume-off' : 'volume'}
        label={isMuted ? 'Bật âm thanh nền' : 'Tắt âm thanh nền'}
        onPress={toggle}
      />
    </View>
  );
}

interface DiscProps {
  icon: IconName;
  label: string;
  onPress: () => void;
}

const Disc = ({ icon, label, onPress }: DiscProps) => (
  <Pressable label={label} style={styles.disc} onPress={onPress}>
    <Icon name={icon} color={CommonColors.white} />
  </Pressable>
);

const SIZE = 50;

/**
 * The bar spans the screen's width, so box-none lets touches between the two buttons reach the
 * map, while the buttons themselves still react.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 70,
    left: 20,
    right: 20,
    flexDirection: 'row',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  disc: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    backgroundColor: CommonColors.back2,
  },
});
