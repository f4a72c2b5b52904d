import type { ReactNode } from 'react';
import { Platform, StyleSheet, View, type ViewProps } from 'react-native';
import { KeyboardAvoidingView, KeyboardProvider } from 'react-native-keyboard-controller';

/** Wraps the whole app. Tells each `KeyboardRoom` inside how the keyboard moves. */
export const KeyboardRoot = ({ children }: { children: ReactNode }) => (
  // Loading the keyboard in advance would only slow down the app's start.
  <KeyboardProvider preload={false}>{children}</KeyboardProvider>
);

/**
 * A view that ends above the keyboard, and follows it as it slides. The library sets this view's
 * `paddingBottom`, so the padding from `style` becomes a view at the bottom, which the keyboard may cover.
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

/**
 * The `KeyboardRoom` of a web page. On iPhones it is a plain view, because there, the page itself makes room for
 * the keyboard.
 */
export const WebPageRoom = Platform.OS === 'ios' ? View : KeyboardRoom;
