import { useEffect, useState, type Ref } from 'react';
import { View, type ImageSourcePropType, type StyleProp, type ViewStyle } from 'react-native';

import { Picture } from '#/platform/drawing/picture';

import type { FigureFile } from './figure-file';
import type { Fit, Size } from './fit';
import { loadFigure } from './load-figure';
import { StripFigure } from './StripFigure';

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

/** A drawing that moves by itself and answers to inputs: people and things of a world, and its ground. */
export function Figure({ url, standIn, style, ...props }: FigureProps) {
  const [file, setFile] = useState<FigureFile>();
  const [isLost, setLost] = useState(false);
  const { width, height } = props;

  useEffect(() => {
    if (!url) return;
    let isHere = true;
    loadFigure(url).then(
      (found) => isHere && setFile(found),
      () => isHere && setLost(true),
    );
    return () => {
      isHere = false;
    };
  }, [url]);

  return (
    <View aria-hidden style={[{ width, height, pointerEvents: 'none' }, style]}>
      {file && url && <StripFigure {...props} url={url} file={file} />}
      {isLost && standIn && <Picture source={standIn} contentFit="contain" />}
    </View>
  );
}
