import type { ViewStyle } from 'react-native';

export const gradientStyle = (image: string) => ({ backgroundImage: image }) as ViewStyle;
