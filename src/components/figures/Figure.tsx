import { useState, type Ref } from 'react';
import { View, type ImageSourcePropType, type StyleProp, type ViewStyle } from 'react-native';

import { Picture } from '#/platform/drawing/picture';

import type { Fit, Size } from './fit';
import { isDrawnInStrips } from './load-figure';
import { StripFigure } from './StripFigure';
import { VectorFigure } from './VectorFigure';

export interface FigureHandle {
  /** Fires a trigger. Does nothing if the figure has no such trigger, or hasn't loaded yet. */
  fire: (input: string) => void;
}

/** The values of a state machine's inputs, by name. Inputs that it doesn't have are ignored. */
export type FigureInputs = Record<string, boolean | number>;

export interface FigureProps extends Size, Fit {
  ref?: Ref<FigureHandle>;
  /** The address of the figure's file. Without one, nothing shows. */
  url?: string;
  artboard?: string;
  stateMachine?: string;
  inputs?: FigureInputs;
  /** The picture to show if the figure can't be loaded. */
  standIn?: ImageSourcePropType;
  style?: StyleProp<ViewStyle>;
}

/** The props of a component that plays one kind of figure file. */
export interface PlayerProps extends Omit<FigureProps, 'standIn' | 'style'> {
  url: string;
  onFail: () => void;
}

/** An animated drawing, such as a character or a thing, that reacts to inputs and triggers. */
export function Figure({ url, standIn, style, ...props }: FigureProps) {
  const [lost, setLost] = useState<string>();
  const { width, height } = props;
  // Without a stand-in, the parts that have loaded stay on the screen.
  const isLost = !!standIn && !!url && url === lost;
  const Player = url && isDrawnInStrips(url) ? StripFigure : VectorFigure;

  return (
    <View aria-hidden style={[{ width, height, pointerEvents: 'none' }, style]}>
      {url && !isLost && <Player key={url} {...props} url={url} onFail={() => setLost(url)} />}
      {isLost && <Picture source={standIn} contentFit="contain" />}
    </View>
  );
}
