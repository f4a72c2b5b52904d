import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { ElementAnimation } from '#/components/graphics/ElementAnimation';

interface Props {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Fades in the widget with which the learner answers a question. */
export const FadeIn = ({ style, children }: Props) => (
  <ElementAnimation isShow duration={500} customValueTranslateY={0} containerStyle={style}>
    {children}
  </ElementAnimation>
);
