/*
 * Sizes the world and moves the camera over it. `usePlayer` is called here because the player's
 * figure needs its place and inputs, while `Npc` needs its `walkTo` and `visit`.
 */
import Animated, { useAnimatedStyle } from 'react-native-reanimated';

import { Figure } from '#/components/figures/Figure';

import { useMiniGame } from '../mini-game';
import { Character } from './Character';
import { Npc } from './Npc';
import { cameraTransform } from './use-camera';
import { usePlayer } from './use-player';

/** The map of a world, with everybody and everything on it. */
export function WorldMap() {
  const { world, zoom, partHeight } = useMiniGame();
  const { scene, grid, margin } = world;
  const { figure, inputs, place, walkTo, visit } = usePlayer();
  // Reads shared values, so the camera follows zoom and player without rendering the map again.
  const camera = useAnimatedStyle(() => ({
    transform: cameraTransform(zoom.get(), place.get(), grid, partHeight),
  }));
  // The margins count too: 1 + 10 + 1 columns of 30 points are 360 wide, and a ratio of 12 / 22
  // makes that 660 high.
  const width = (margin.left + grid.x + margin.right) * partHeight;
  const size = { width, height: width / scene.aspectRatio };

  return (
    <Animated.View style={[size, camera]}>
      <Figure {...size} url={scene.url} fit="fill" alignment="bottomCenter" />
      <Character ref={figure} inputs={inputs} place={place} />
      <Npc walkTo={walkTo} visit={visit} />
    </Animated.View>
  );
}
