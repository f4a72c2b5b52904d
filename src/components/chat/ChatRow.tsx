import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Images } from '#/assets/images';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

export type ChatSide = 'tutor' | 'learner';

interface Props {
  side: ChatSide;
  /** A picture's address. A learner without one gets the default; a tutor's place stays empty. */
  avatar?: string;
  /** In design units. */
  avatarSize?: number;
  style?: StyleProp<ViewStyle>;
  /** A bubble or a picture, and the controls beside it. */
  children: ReactNode;
}

/** What one of the two says: the tutor on the left, the learner on the right. */
export function ChatRow({ side, avatar, avatarSize = 24, style, children }: Props) {
  const size = { width: ratioW(avatarSize), height: ratioW(avatarSize) };
  const fallback = side === 'learner' ? Images.avatar_default : undefined;
  const source = avatar ? { uri: avatar } : fallback;

  return (
    <View style={[styles.row, side === 'learner' && styles.mirrored, style]}>
      {source ? (
        <Image source={source} alt="" style={[size, styles.round]} />
      ) : (
        <View style={size} />
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: ratioW(8) },
  mirrored: { flexDirection: 'row-reverse' },
  // The colour stands in for a picture that doesn't come.
  round: { borderRadius: ratioW(100), backgroundColor: CommonColors.white1 },
});
