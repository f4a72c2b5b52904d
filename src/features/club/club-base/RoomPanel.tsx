import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { GlobalBottomSheet } from '#/components/sheets/GlobalBottomSheet';
import { Text } from '#/components/Text';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

interface Props {
  isVisible: boolean;
  title: string;
  /** The buttons at the bottom. */
  buttons: ReactNode;
  onClose: () => void;
  children: ReactNode;
}

/**
 * A panel that slides up and covers the whole room. It stays mounted while it is hidden, so its content
 * keeps its state.
 */
export function RoomPanel({ isVisible, title, buttons, onClose, children }: Props) {
  const { height } = useWindowDimensions();
  const insets = useSafeAreaPadding();
  return (
    <GlobalBottomSheet
      visible={isVisible}
      height={height}
      duration={500}
      wrapStyle={[styles.panel, insets]}
    >
      <View style={styles.header}>
        <HeaderIcon icon={<Icon name="x" />} label="Đóng" onPress={onClose} />
      </View>
      <Text accessibilityRole="header" size={24} weight="bold" style={styles.title}>
        {title}
      </Text>
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={styles.scroll}
        contentContainerStyle={styles.content}
      >
        {children}
      </ScrollView>
      <View style={styles.buttons}>{buttons}</View>
    </GlobalBottomSheet>
  );
}

const styles = StyleSheet.create({
  panel: { top: 0 },
  header: { flexDirection: 'row', padding: ratioW(20) },
  title: { paddingHorizontal: ratioW(24), textAlign: 'center' },
  scroll: { flex: 1 },
  content: { flexGrow: 1, paddingHorizontal: ratioW(24), paddingVertical: ratioW(24) },
  buttons: { alignItems: 'center', gap: ratioW(12), padding: ratioW(24), paddingTop: ratioW(8) },
});
