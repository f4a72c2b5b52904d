import type { ReactNode } from 'react';
import type { ViewProps } from 'react-native';
import { KeyboardAvoidingView, KeyboardProvider } from 'react-native-keyboard-controller';

/** Around the whole app: it tells the rooms inside how the keyboard moves. */
export const KeyboardRoot = ({ children }: { children: ReactNode }) => (
  // A keyboard that nobody has asked for needn't load while the app starts.
  <KeyboardProvider preload={false}>{children}</KeyboardProvider>
);

/** A view that ends where the keyboard begins, and follows it as it slides. */
export const KeyboardRoom = (props: ViewProps) => (
  <KeyboardAvoidingView automaticOffset behavior="padding" {...props} />
);
