import type { ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';

// A browser shrinks the page itself (see the viewport in `public/index.html`).

export const KeyboardRoot = ({ children }: { children: ReactNode }) => children;

export const KeyboardRoom = (props: ViewProps) => <View {...props} />;
