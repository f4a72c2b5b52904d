import {
  Alignment,
  Fit,
  RiveFileFactory,
  RiveView,
  type RiveFile,
  type RiveViewRef,
} from '@rive-app/react-native';
import { useEffect, useEffectEvent, useImperativeHandle, useState, type Ref } from 'react';

import { sharedFiles } from './vector-figure-files';

export interface VectorFigureProps {
  ref?: Ref<{ fire: (input: string) => void }>;
  url: string;
  width: number;
  height: number;
  fit?: 'contain' | 'cover' | 'fill';
  alignment?: 'center' | 'topCenter' | 'bottomCenter';
  artboard?: string;
  stateMachine?: string;
  /** Inputs of the state machine. A new object sets all of them again. */
  inputs?: Record<string, boolean | number>;
  /** Called when the file can't be read, or has no such artboard or state machine. */
  onFail: () => void;
}

const FITS = { contain: Fit.Contain, cover: Fit.Cover, fill: Fit.Fill };
const ALIGNMENTS = {
  center: Alignment.Center,
  topCenter: Alignment.TopCenter,
  bottomCenter: Alignment.BottomCenter,
};

export const holdVectorFile = sharedFiles(
  (url) => RiveFileFactory.fromURL(url, undefined, false),
  // The library frees a file that nothing uses any more.
  () => {},
);

/** Ignores the error that the runtime throws for an input that a figure doesn't have. */
function attempt(action: () => void) {
  try {
    action();
  } catch {
    // The figure stays as it is.
  }
}

/** Plays an animated figure from a Rive file. */
export default function VectorFigure({
  ref,
  url,
  width,
  height,
  fit = 'contain',
  alignment = 'center',
  artboard,
  stateMachine,
  inputs,
  onFail,
}: VectorFigureProps) {
  const [file, setFile] = useState<RiveFile>();
  const [view, setView] = useState<RiveViewRef>();
  const fail = useEffectEvent(onFail);

  useEffect(() => {
    let isHere = true;
    const { file: wanted, letGo } = holdVectorFile(url);
    wanted.then(
      (loaded) => isHere && setFile(loaded),
      () => isHere && fail(),
    );
    return () => {
      isHere = false;
      letGo();
    };
  }, [url]);

  useEffect(() => {
    Object.entries(inputs ?? {}).forEach(([name, value]) =>
      attempt(() => {
        if (typeof value === 'number') view?.setNumberInputValue(name, value);
        else view?.setBooleanInputValue(name, value);
      }),
    );
  }, [view, inputs]);

  useImperativeHandle(ref, () => ({
    fire: (input) => attempt(() => view?.triggerInput(input)),
  }));

  if (!file) return null;
  return (
    <RiveView
      hybridRef={{
        f: (made) =>
          void made
            .awaitViewReady()
            .then(() => setView(made))
            .catch(() => {}),
      }}
      file={file}
      artboardName={artboard}
      stateMachineName={stateMachine}
      fit={FITS[fit]}
      alignment={ALIGNMENTS[alignment]}
      style={{ width, height }}
      onError={onFail}
    />
  );
}
