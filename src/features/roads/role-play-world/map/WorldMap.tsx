import { View } from 'react-native';

import { Figure } from '#/components/figures/Figure';
import { CommonSize } from '#/theme/sizes';

import { useMiniGame } from '../mini-game';

/** The ground of a world, and who and what stands on it. */
export function WorldMap() {
  const { world } = useMiniGame();
  const size = {
    width: CommonSize.srcWidth,
    height: CommonSize.srcWidth / world.scene.aspectRatio,
  };
  return (
    <View style={size}>
      <Figure {...size} url={world.scene.url} fit="fill" alignment="bottomCenter" />
    </View>
  );
}
