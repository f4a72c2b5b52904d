import { StatusBar } from 'expo-status-bar';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ScreenContent } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { useBlockBack } from '#/hooks/back-press';
import { KeyboardRoom } from '#/platform/input/keyboard-room';
import { GlobalVariable } from '#/services/global-variable';
import { closeAboveTabs, getPreviousRoute, popToTop } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { CloseButton } from '../components/CloseButton';

interface Props {
  title?: string;
  isLoading: boolean;
  isFailed: boolean;
  onReload: () => void;
  children: ReactNode;
}

/**
 * Closes the questions. Guests return to the screen with which the app has started, unless that is this
 * question. All others get home, because the start screen would only lead back to the questions.
 */
const leave = () =>
  !GlobalVariable.accessToken && getPreviousRoute() ? popToTop() : closeAboveTabs();

/**
 * The frame of every question in the legacy onboarding: a white page with a close button. The phone's Back
 * button does nothing here.
 */
export function QuestionFrame({ title, isLoading, isFailed, onReload, children }: Props) {
  useBlockBack();

  return (
    <View style={[styles.screen, useSafeAreaPadding()]}>
      <StatusBar style="dark" />
      <CloseButton label="Đóng" color={CommonColors.gray12} onPress={leave} />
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
