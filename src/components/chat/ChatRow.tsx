import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Images } from '#/assets/images';
import { Picture } from '#/platform/drawing/picture';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

export type ChatSide = 'tutor' | 'learner';

interface AvatarProps {
  side: ChatSide;
  /** A picture's address. A learner without one gets the default; a tutor's place stays empty. */
  avatar?: string;
  /** In design units. */
  avatarSize?: number;
}

export function ChatAvatar({ side, avatar, avatarSize = 24 }: AvatarProps) {
  const size = { width: ratioW(avatarSize), height: ratioW(avatarSize) };
  const fallback = side === 'learner' ? Images.avatar_default : undefined;
  const source = avatar ? { uri: avatar } : fallback;

  return source ? <Picture source={source} style={[size, styles.round]} /> : <View style={size} />;
}

interface Props extends AvatarProps {
  /** False where one of the children draws the picture. */
  hasAvatar?: boolean;
  style?: StyleProp<ViewStyle>;
  /** A bubble or a picture, and the controls beside it. */
  children: ReactNode;
}

/** What one of the two says: the tutor on the left, the learner on the right. */
export const ChatRow = ({ hasAvatar = true, style, children, ...speaker }: Props) => (
  <View style={[styles.row, speaker.side === 'learner' && styles.mirrored, style]}>
    {hasAvatar && <ChatAvatar {...speaker} />}
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: ratioW(8) },
  mirrored: { flexDirection: 'row-reverse' },
  // The colour stands in for a picture that doesn't come.
  round: { borderRadius: ratioW(100), backgroundColor: CommonColors.white1 },
});
