import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Images } from '#/assets/images';
import { Picture } from '#/platform/drawing/picture';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

export type ChatSide = 'tutor' | 'learner';

interface AvatarProps {
  side: ChatSide;
  /**
   * The address of the speaker's picture. Without one, a learner gets the default picture, and a tutor's
   * place stays empty.
   */
  avatar?: string;
  /** The picture's diameter in design units. */
  avatarSize?: number;
}

export function ChatAvatar({ side, avatar, avatarSize = 24 }: AvatarProps) {
  const size = { width: ratioW(avatarSize), height: ratioW(avatarSize) };
  const fallback = side === 'learner' ? Images.avatar_default : undefined;
  const source = avatar ? { uri: avatar } : fallback;

  return source ? <Picture source={source} style={[size, styles.round]} /> : <View style={size} />;
}

interface Props extends AvatarProps {
  /** Whether the row itself draws the avatar. */
  hasAvatar?: boolean;
  style?: StyleProp<ViewStyle>;
  /** A bubble or a picture, and the controls beside it. */
  children: ReactNode;
}

/**
 * A row of a chat, with what one speaker says: the learner on the right, and the tutor or another partner on
 * the left.
 */
export const ChatRow = ({ hasAvatar = true, style, children, ...speaker }: Props) => (
  <View style={[styles.row, speaker.side === 'learner' && styles.mirrored, style]}>
    {hasAvatar && <ChatAvatar {...speaker} />}
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: ratioW(8) },
  mirrored: { flexDirection: 'row-reverse' },
  // The colour shows while the picture is loading, or if it can't be loaded.
  round: { borderRadius: ratioW(100), backgroundColor: CommonColors.white1 },
});
