import { useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { useTimers } from '#/hooks/timers';
import { Picture } from '#/platform/drawing/picture';

import type { FigureProps } from './Figure';
import type { FigureFile, FigurePart, PartState } from './figure-file';
import { fitInto } from './fit';
import { newestState, stepsThrough, timeOf } from './strip-states';

interface Props extends FigureProps {
  url: string;
  file: FigureFile;
}

/** A state that a trigger has brought on; `count` tells two of them apart. */
interface Fired {
  state: PartState;
  count: number;
}

/** A figure drawn in strips of pictures. */
export function StripFigure({ ref, url, file, artboard, stateMachine, inputs, ...box }: Props) {
  const board = file.artboards[artboard ?? Object.keys(file.artboards)[0]!];
  const isRunning = !stateMachine || stateMachine === board?.stateMachine;
  const [fired, setFired] = useState<Record<number, Fired>>({});
  const after = useTimers();

  useImperativeHandle(ref, () => ({
    fire(input) {
      if (!isRunning) return;
      board?.parts.forEach(({ states }, index) => {
        const state = states.find(({ on }) => on === input);
        if (!state) return;
        const count = (fired[index]?.count ?? 0) + 1;
        setFired((all) => ({ ...all, [index]: { state, count } }));
        if (state.stays) return;
        after(timeOf(state), () =>
          setFired(({ [index]: now, ...others }) =>
            now && now.count !== count ? { ...others, [index]: now } : others,
          ),
        );
      });
    },
  }));

  if (!board) return null;
  const { scaleX, scaleY, left, top } = fitInto(board, box, box);
  return board.parts.map((part, index) => {
    const begun = fired[index];
    const state = begun?.state ?? newestState(part, isRunning ? inputs : undefined);
    if (!state) return null;
    const width = part.width * scaleX;
    const x = state.isMirrored ? board.width - part.x - part.width : part.x;
    return (
      <View
        key={index}
        style={[
          styles.part,
          {
            left: left + x * scaleX,
            top: top + part.y * scaleY,
            width,
            height: part.height * scaleY,
          },
          state.isMirrored && styles.mirrored,
        ]}
      >
        <Strip
          // The same pictures once more begin anew.
          key={state.pictures.length > 1 ? begun?.count : undefined}
          address={new URL(part.strip, url).href}
          part={part}
          state={state}
          width={width}
        />
      </View>
    );
  });
}

interface StripProps {
  address: string;
  part: FigurePart;
  state: PartState;
  /** Of one picture, in points. */
  width: number;
}

function Strip({ address, part, state, width }: StripProps) {
  const [first = 0, ...more] = state.pictures;
  return (
    <Animated.View
      style={[
        { width: width * part.length, height: '100%' },
        more.length
          ? {
              animationName: stepsThrough(state, width),
              animationDuration: timeOf(state),
              animationTimingFunction: 'step-end',
              animationIterationCount: state.on ? 1 : 'infinite',
              animationFillMode: 'forwards',
            }
          : { transform: [{ translateX: -first * width }] },
      ]}
    >
      <Picture source={address} contentFit="fill" />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  part: { position: 'absolute', overflow: 'hidden' },
  mirrored: { transform: [{ scaleX: -1 }] },
});
