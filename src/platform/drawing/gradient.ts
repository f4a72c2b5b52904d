import type { ViewStyle } from 'react-native';

/** The style that paints a CSS gradient behind a view. */
export const gradientStyle = (image: string): ViewStyle => ({
  experimental_backgroundImage: image,
});
