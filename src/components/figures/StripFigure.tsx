/*
 * Loads the figure's file, picks an artboard and lays out its parts in the box, each as a window
 * onto its own sheet of pictures. Inputs go down to the parts as props, and each part derives its
 * state from them. Triggers arrive through the figure's handle, which passes them to the handles
 * of all parts, and a triggered state overrides the inputs until it ends. A failure of the file or
 * of a sheet goes to `onFail`.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';

import { useTimers } from '#/hooks/timers';
import { Picture } from '#/platform/drawing/picture';

import type { FigureHandle, FigureInputs, PlayerProps } from './Figure';
import type { FigureFile, FigurePart, PartState } from './figure-file';
import { fitInto } from './fit';
import { loadFigure } from './load-figure';
import { keyframesOf, newestState, rowsOf, timeOf, turnedTo } from './strip-states';

/** A figure whose parts are strips of pictures, shown one picture at a time. */
export function StripFigure({
  ref,
  url,
  artboard,
  stateMachine,
  inputs,
  onFail,
  ...box
}: PlayerProps) {
  const [file, setFile] = useState<FigureFile>();
  const fail = useEffectEvent(onFail);
  useEffect(() => {
    // Guards against a file that arrives after the figure is gone or has changed its address.
    let isHere = true;
    loadFigure(url).then(
      (loaded) => isHere && setFile(loaded),
      () => isHere && fail(),
    );
    return () => {
      isHere = false;
    };
  }, [url]);

  const parts = useRef<(FigureHandle | null)[]>([]);
  const board = file && boardOf(file, artboard);
  // If another state machine is asked for than the artboard has, inputs and triggers are ignored,
  // and the parts show their states without conditions.
  const isRunning = !stateMachine || stateMachine === board?.stateMachine;

  // Has no dependency list, so `fire` is renewed at each render and sees the current `isRunning`.
  useImperativeHandle(ref, () => ({
    fire(input) {
      if (isRunning) parts.current.forEach((part) => part?.fire(input));
    },
  }));

  if (!board) return null;
  // `box` holds both the size and the fit, so it serves as two arguments.
  const { scaleX, scaleY, left, top } = fitInto(board, box, box);
  return board.parts.map((part, index) => (
    <Part
      key={index}
      ref={(handle) => {
        // React passes null when a part unmounts, which is why `fire` skips empty places.
        parts.current[index] = handle;
      }}
      address={new URL(part.strip, url).href}
      part={part}
      inputs={isRunning ? inputs : undefined}
      onFail={onFail}
      style={{
        left: left + part.x * scaleX,
        top: top + part.y * scaleY,
        width: part.width * scaleX,
        height: part.height * scaleY,
      }}
      mirroredLeft={left + (board.width - part.x - part.width) * scaleX}
    />
  ));
}

const boardOf = ({ artboards }: FigureFile, name = '') =>
  artboards[name] ?? Object.values(artboards)[0];

interface PartProps {
  ref: Ref<FigureHandle>;
  address: string;
  part: FigurePart;
  inputs?: FigureInputs;
  onFail: () => void;
  style: ViewStyle;
  /**
   * Where the part lies when the whole artboard is mirrored. On a board 100 wide, a part at 10
   * with a width of 20 moves to 100 - 10 - 20 = 70, before scaling.
   */
  mirroredLeft: number;
}

/**
 * A part of a figure. All its states share one mounted sheet of pictures, because a newly mounted one would
 * flicker.
 */
function Part({ ref, address, part, inputs, onFail, style, mirroredLeft }: PartProps) {
  const [fired, setFired] = useState<{ state: PartState; round: number }>();
  // Numbers the triggers, so that a timer can tell whether its own round is still showing.
  const rounds = useRef(0);
  const after = useTimers();

  useImperativeHandle(ref, () => ({
    fire(input) {
      // A trigger that this part doesn't know leaves its state alone, though other parts may react
      // to it.
      const state = part.states.find(({ on }) => on === input);
      if (!state) return;
      const round = ++rounds.current;
      setFired({ state, round });
      // No timer is set, so the state lasts until another trigger replaces it. Timers of earlier
      // rounds can't end it, as their numbers differ.
      if (state.stays) return;
      after(timeOf(state), () => setFired((now) => (now?.round === round ? undefined : now)));
    },
  }));

  // Without a matching state the part turns invisible, but its sheet stays mounted.
  const state = fired?.state ?? newestState(part, inputs);
  return (
    <View
      style={[
        styles.part,
        style,
        state?.isMirrored && { left: mirroredLeft, transform: [{ scaleX: -1 }] },
        !state && styles.hidden,
      ]}
    >
      <Animated.View
        style={[
          { width: `${100 * part.columns}%`, height: `${100 * rowsOf(part)}%` },
          state && state.pictures.length > 1
            ? {
                animationName: keyframesOf(state, part, fired?.round),
                animationDuration: timeOf(state),
                animationTimingFunction: 'step-end',
                animationIterationCount: state.on ? 1 : 'infinite',
                animationFillMode: 'forwards',
              }
            : turnedTo(state?.pictures[0] ?? 0, part),
        ]}
      >
        <Picture source={address} contentFit="fill" onError={onFail} />
      </Animated.View>
    </View>
  );
}

/**
 * The sheet is larger than the part, for instance 400% wide with four columns, and `overflow` cuts
 * it down to one picture.
 */
const styles = StyleSheet.create({
  part: { position: 'absolute', overflow: 'hidden' },
  hidden: { opacity: 0 },
});
