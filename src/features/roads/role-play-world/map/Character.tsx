/*
 * Draws the learner's figure and moves it over the grid. Its box is computed once per render as if
 * it stood at the origin, and an animated style then shifts it to its current cell, so walking
 * needs no new render.
 */
import type { Ref } from 'react';
import Animated, { useAnimatedStyle, type DerivedValue } from 'react-native-reanimated';

import { Figure, type FigureHandle, type FigureInputs } from '#/components/figures/Figure';

import { useMiniGame } from '../mini-game';
import { Pictures } from '../pictures';
import type { Cell } from '../records';
import { boxOf } from './places';
import { Priority } from './priority';

interface Props {
  ref: Ref<FigureHandle>;
  inputs: FigureInputs;
  /** Where the figure is on the grid, in cells. */
  place: DerivedValue<Cell>;
}

/** The learner's own figure. */
export function Character({ ref, inputs, place }: Props) {
  const { world, partHeight } = useMiniGame();
  const { player, margin } = world;
  // The position is dropped because place already supplies it, and it would otherwise count twice.
  const atOrigin = { ...player, layout: { ...player.layout, position: undefined } };
  const { width, height, ...corner } = boxOf(atOrigin, margin, partHeight);
  // A cell's y grows upwards but the screen's grows downwards, hence the minus. With cells of 40,
  // the place x 2, y 3 gives a shift of 80 to the right and 120 up.
  const standing = useAnimatedStyle(() => {
    const { x, y } = place.get();
    return { transform: [{ translateX: x * partHeight }, { translateY: -y * partHeight }] };
  });

  return (
    <Animated.View
      style={[{ position: 'absolute', ...corner, zIndex: Priority.zIndexMainUser }, standing]}
    >
      <Figure
        ref={ref}
        width={width}
        height={height}
        alignment="bottomCenter"
        url={player.url}
        artboard={player.art_board}
        stateMachine={player.state_machine}
        inputs={inputs}
        standIn={Pictures.img_person}
      />
    </Animated.View>
  );
}
