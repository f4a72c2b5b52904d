import { StyleSheet } from 'react-native';

import { GradientText } from '#/components/graphics/GradientText';
import { BallRing } from '#/components/loaders/BallRing';
import { Pressable } from '#/components/Pressable';
import type { LevelInfo, LevelMission } from '#/features/account/way-in/levels';
import type { Road } from '#/features/course/learn-feed/roads';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { hitSlop } from '#/theme/sizes';

import { useRelearnAction } from '../routing/use-relearn-action';

interface Props {
  road: Road;
  levelInfo: LevelInfo;
  item: LevelMission;
}

export function RelearnButton({ road, levelInfo, item }: Props) {
  const { handleRelearn, isBusy } = useRelearnAction(road, levelInfo, item);

  return (
    <Pressable
      label={item.type_learn ? `Học lại: ${item.type_learn}` : 'Học lại'}
      busy={isBusy}
      hitSlop={hitSlop}
      style={styles.button}
      onPress={handleRelearn}
    >
      {isBusy ? (
        <BallRing size={ratioW(15)} color={CommonColors.jade_green} />
      ) : (
        <GradientText
          colors={[CommonColors.jade_green1, CommonColors.jade_green]}
          size={14}
          weight="bold"
        >
          Học lại
        </GradientText>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: ratioW(65),
    height: ratioW(30),
    borderRadius: ratioW(8),
    backgroundColor: CommonColors.jade_green3,
  },
});
