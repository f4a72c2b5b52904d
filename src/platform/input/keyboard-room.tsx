import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { KeyboardAvoidingView, KeyboardProvider } from 'react-native-keyboard-controller';

/** Around the whole app: it tells the rooms inside how the keyboard moves. */
export const KeyboardRoot = ({ children }: { children: ReactNode }) => (
  // A keyboard that nobody has asked for needn't load while the app starts.
  <KeyboardProvider preload={false}>{children}</KeyboardProvider>
);

/**
 * A view that ends where the keyboard begins, and follows it as it slides. The library sets the room's
 * `paddingBottom` itself, so the one of `style` becomes a view, which the keyboard covers.
 */
export function KeyboardRoom({ style, children, ...props }: ViewProps) {
  const { paddingBottom, ...room } = StyleSheet.flatten(style) ?? {};
  const foot = Number(paddingBottom ?? 0);
  return (
    <KeyboardAvoidingView
      automaticOffset
      behavior="padding"
      keyboardVerticalOffset={-foot}
      style={room}
      {...props}
    >
      {children}
      {foot > 0 && <View style={{ height: foot }} />}
    </KeyboardAvoidingView>
  );
}
