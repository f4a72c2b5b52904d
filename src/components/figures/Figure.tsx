import { useState, type Ref } from 'react';
import { View, type ImageSourcePropType, type StyleProp, type ViewStyle } from 'react-native';

import { Picture } from '#/platform/drawing/picture';

import type { Fit, Size } from './fit';
import { isDrawnInStrips } from './load-figure';
import { StripFigure } from './StripFigure';
import { VectorFigure } from './VectorFigure';

export interface FigureHandle {
  /** Fires a trigger. One that the figure doesn't know, or that comes before its file, changes nothing. */
  fire: (input: string) => void;
}

/** What the inputs of a state machine are set to. Those that it doesn't know change nothing. */
export type FigureInputs = Record<string, boolean | number>;

export interface FigureProps extends Size, Fit {
  ref?: Ref<FigureHandle>;
  /** Without one, nothing shows. */
  url?: string;
  artboard?: string;
  stateMachine?: string;
  inputs?: FigureInputs;
  /** Shows where the file can't be read. */
  standIn?: ImageSourcePropType;
  style?: StyleProp<ViewStyle>;
}

/** A figure of one kind of file. */
export interface PlayerProps extends Omit<FigureProps, 'standIn' | 'style'> {
  url: string;
  onFail: () => void;
}

/** A drawing that moves by itself and answers to inputs: people and things of a world, and its ground. */
export function Figure({ url, standIn, style, ...props }: FigureProps) {
  const [lost, setLost] = useState<string>();
  const { width, height } = props;
  // Without a stand-in, what has come of it stays.
  const isLost = !!standIn && !!url && url === lost;
  const Player = url && isDrawnInStrips(url) ? StripFigure : VectorFigure;

  return (
    <View aria-hidden style={[{ width, height, pointerEvents: 'none' }, style]}>
      {url && !isLost && <Player key={url} {...props} url={url} onFail={() => setLost(url)} />}
      {isLost && <Picture source={standIn} contentFit="contain" />}
    </View>
  );
}
