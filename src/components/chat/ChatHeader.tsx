import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useNavPadding } from '#/theme/sizes';

import { Icon, type IconName } from '../graphics/Icon';
import { HeaderIcon } from '../headers/HeaderIcon';
import { Text } from '../Text';

interface Props {
  /** The partner's picture: round, and 40 design units wide. */
  picture?: ReactNode;
  name?: string;
  /** An icon after the name that shows what kind of partner this is. */
  mark?: IconName;
  onBack: () => void;
  /** A short line below the name, such as when the partner was last online. */
  status?: string;
  /** Whether the partner is online now. Shows a green dot before the status. */
  isOnline?: boolean;
  /** Buttons at the right end. */
  children?: ReactNode;
}

/** The header of a chat, with a back button and the partner's name and picture. */
export function ChatHeader({
  picture,
  name,
  mark,
  onBack,
  status,
  isOnline = false,
  children,
}: Props) {
  const paddingTop = useNavPadding() + ratioW(8);
  return (
    <View style={[styles.bar, { paddingTop }]}>
      <HeaderIcon
        icon={<Icon name="arrow-left" size={ratioW(24)} />}
        label="Quay lại"
        onPress={onBack}
      />
      {picture}
      <View style={styles.texts}>
        {!!name && (
          <View style={styles.line}>
            <Text role="heading" size={16} weight="semibold" numberOfLines={1} style={styles.name}>
              {name}
            </Text>
            {mark && <Icon name={mark} size={ratioW(16)} color={CommonColors.jade_green} />}
          </View>
        )}
        {!!status && (
          <View style={styles.line}>
            {isOnline && <View style={styles.dot} />}
            <Text size={12} numberOfLines={1} style={styles.status}>
              {status}
            </Text>
          </View>
        )}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(12),
    minHeight: ratioW(56),
    // Puts the back button where `GlobalNewHeader` has it.
    paddingLeft: 24,
    paddingRight: ratioW(16),
    paddingBottom: ratioW(8),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: CommonColors.text4,
    backgroundColor: CommonColors.white,
  },
  texts: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: ratioW(4) },
  name: { flexShrink: 1 },
  status: { flexShrink: 1, color: CommonColors.text8 },
  dot: {
    width: ratioW(8),
    height: ratioW(8),
    borderRadius: ratioW(4),
    backgroundColor: CommonColors.green,
  },
});
