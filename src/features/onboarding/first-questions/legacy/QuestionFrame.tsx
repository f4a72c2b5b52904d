import { StatusBar } from 'expo-status-bar';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ScreenContent } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { useBlockBack } from '#/hooks/back-press';
import { KeyboardRoom } from '#/platform/input/keyboard-room';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { CloseButton } from '../components/CloseButton';
import { closeQuestions } from './close-questions';

interface Props {
  title?: string;
  isLoading: boolean;
  isFailed: boolean;
  onReload: () => void;
  children: ReactNode;
}

/**
 * The frame of every question in the legacy onboarding: a white page with a close button. The phone's Back
 * button does nothing here.
 */
export function QuestionFrame({ title, isLoading, isFailed, onReload, children }: Props) {
  useBlockBack();

  return (
    <View style={[styles.screen, useSafeAreaPadding()]}>
      <StatusBar style="dark" />
      <CloseButton label="Đóng" color={CommonColors.gray12} onPress={closeQuestions} />
      <ScreenContent
        isLoading={isLoading}
        isFailed={isFailed}
        hasWayOut={false}
        onReload={onReload}
      >
        <KeyboardRoom style={styles.content}>
          <Text accessibilityRole="header" size={24} weight="semibold" style={styles.title}>
            {title}
          </Text>
          {children}
        </KeyboardRoom>
      </ScreenContent>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  content: { flex: 1, paddingTop: ratioW(16), paddingBottom: ratioH(16) },
  title: {
    marginTop: ratioH(16),
    paddingHorizontal: ratioW(24),
    lineHeight: ratioW(32),
    color: CommonColors.text1,
    textAlign: 'center',
  },
});
