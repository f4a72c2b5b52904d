import { StyleSheet } from 'react-native';

import { Images } from '#/assets/images';
import { Pressable } from '#/components/Pressable';
import { Image } from '#/platform/drawing/image';
import { ratioW } from '#/theme/scale';

interface ButtonProps {
  label: string;
  picture: 'back' | 'next' | 'play' | 'pause';
  onPress: () => void;
}

/** A button on top of a video. */
export const VideoButton = ({ label, picture, onPress }: ButtonProps) => (
  <Pressable label={label} hitSlop={15} onPress={onPress}>
    <Image source={Images[picture]} style={styles.picture} />
  </Pressable>
);

export interface VideoPlayButtonProps {
  isPaused: boolean;
  onPress: () => void;
}

/**
 * The button that plays or pauses a video. Its pictures are named after the player's state: `pause` shows
 * the play symbol.
 */
export const VideoPlayButton = ({ isPaused, onPress }: VideoPlayButtonProps) => (
  <VideoButton
    label={isPaused ? 'Phát' : 'Dừng'}
    picture={isPaused ? 'pause' : 'play'}
    onPress={onPress}
  />
);

const styles = StyleSheet.create({ picture: { width: ratioW(48), height: ratioW(48) } });
