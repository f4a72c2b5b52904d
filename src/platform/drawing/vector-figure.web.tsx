import {
  Alignment,
  Fit,
  Layout,
  Rive,
  RiveFile,
  RuntimeLoader,
  StateMachineInputType,
} from '@rive-app/canvas';
import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';

import type { VectorFigureProps } from './vector-figure';
import { sharedFiles } from './vector-figure-files';

// Loads the library's runtime from the app's own files. By default, it would come from public hosts.
RuntimeLoader.setWasmUrl(require('@rive-app/canvas/rive.wasm') as string);
RuntimeLoader.setWasmFallbackUrl(null);

const FITS = { contain: Fit.Contain, cover: Fit.Cover, fill: Fit.Fill };
const ALIGNMENTS = {
  center: Alignment.Center,
  topCenter: Alignment.TopCenter,
  bottomCenter: Alignment.BottomCenter,
};

export const holdVectorFile = sharedFiles(
  async (url) => {
    const reply = await fetch(url, { credentials: 'omit' });
    if (!reply.ok) throw new Error(`No figure at ${url}`);
    const file = new RiveFile({ buffer: await reply.arrayBuffer(), enableRiveAssetCDN: false });
    await file.init();
    // Counts as one more user of the file. Otherwise it would be freed with the first figure that unmounts.
    file.getInstance();
    return file;
  },
  (file) => file.cleanup(),
);

/** How many figures are drawn in one frame. Without a graphics card, there is no time for more. */
const DRAWN_AT_ONCE = 2;
const inTurn: Rive[] = [];
let drawn: Rive[] = [];
let isTurning = false;

/** Draws the next figures. Each one catches up on the time since it was last drawn. */
function takeTurns() {
  drawn.forEach((player) => player.stopRendering());
  drawn = inTurn.splice(0, DRAWN_AT_ONCE);
  drawn.forEach((player) => player.startRendering());
  inTurn.push(...drawn);
  isTurning = inTurn.length > 0;
  if (isTurning) requestAnimationFrame(takeTurns);
}

function join(player: Rive) {
  inTurn.push(player);
  if (!isTurning) takeTurns();
}

function leave(player: Rive) {
  const isOther = (each: Rive) => each !== player;
  inTurn.splice(0, inTurn.length, ...inTurn.filter(isOther));
  drawn = drawn.filter(isOther);
  player.cleanup();
}

export default function VectorFigure({
  ref,
  url,
  width,
  height,
  fit = 'contain',
  alignment = 'center',
  artboard,
  stateMachine,
  inputs = {},
  onFail,
}: VectorFigureProps) {
  const canvas = useRef<HTMLCanvasElement>(null);
  const playing = useRef<Rive>(undefined);
  const fail = useEffectEvent(onFail);

  const inputOf = (name: string) =>
    playing.current?.stateMachineInputs(stateMachine ?? '')?.find((input) => input.name === name);

  const setInputs = useEffectEvent(() => {
    Object.entries(inputs).forEach(([name, value]) => {
      const input = inputOf(name);
      if (input && input.type !== StateMachineInputType.Trigger) input.value = value;
    });
  });
  useEffect(() => setInputs(), [inputs]);

  useImperativeHandle(ref, () => ({ fire: (name) => inputOf(name)?.fire() }));

  useEffect(() => {
    let player: Rive | undefined;
    let isHere = true;
    const start = (riveFile: RiveFile) => {
      if (!isHere || !canvas.current) return;
      player = new Rive({
        riveFile,
        canvas: canvas.current,
        artboard,
        stateMachine,
        layout: new Layout({ fit: FITS[fit], alignment: ALIGNMENTS[alignment] }),
        autoplay: true,
        shouldDisableRiveListeners: true,
        onLoad: () => {
          playing.current = player;
          player!.resizeDrawingSurfaceToCanvas();
          setInputs();
          join(player!);
        },
        onLoadError: () => isHere && fail(),
      });
    };
    const { file, letGo } = holdVectorFile(url);
    file.then(start, () => isHere && fail());
    return () => {
      isHere = false;
      playing.current = undefined;
      if (player) leave(player);
      letGo();
    };
  }, [url, artboard, stateMachine, fit, alignment, width, height]);

  return <canvas ref={canvas} style={{ width, height }} />;
}
