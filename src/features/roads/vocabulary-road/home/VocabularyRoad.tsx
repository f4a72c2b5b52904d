import type { ReactNode, RefObject } from 'react';
import { StyleSheet, View } from 'react-native';

import { Shimmer } from '#/components/loaders/Shimmer';
import { ScreenContent } from '#/components/ScreenContent';
import type { HighLightHandle } from '#/features/course/learn-feed/components/ModalHighLight';
import type { Road } from '#/features/course/learn-feed/roads';
import { onArrowKeys } from '#/platform/input/arrow-keys';
import { useShallowEqualSelector } from '#/store/selectors';
import { ratioH, ratioW } from '#/theme/scale';

import { ContentLevel, footOf } from '../card/ContentLevel';
import { PracticeButton } from '../review/PracticeButton';
import { useLearnAction } from '../routing/use-learn-action';
import { LevelCarousel } from './LevelCarousel';
import { StageTitle } from './StageTitle';
import { SwipeArea } from './SwipeArea';
import { useLevels } from './use-levels';

interface Props {
  road: Road;
  modalHighLightRef: RefObject<HighLightHandle | null>;
  /** The height of what covers the bottom of the screen, such as the tab bar, in points. */
  covered: number;
  /** Renders what is above the stage's title. `isLoading` is true until the stage's levels have loaded. */
  renderTop?: (isLoading: boolean) => ReactNode;
}

/** The space below the card, in points. */
const GAP = 20;

/** The vocabulary road: the levels of a stage in a row, and the card of the selected one. */
export function VocabularyRoad({ road, modalHighLightRef, covered, renderTop }: Props) {
  const home = useLevels(road);
  const { levels, selected, isLoading } = home;
  const isEmpty = levels.length === 0;
  const wordsDue = useShallowEqualSelector(
    (state) => state[road.slice].number_practice_word_and_phrase ?? 0,
  );
  const { handleLearn, loadingDataCompleteStage } = useLearnAction({
    road,
    levelInfo: home.levelInfo,
    levelItem: levels[selected],
    reload: home.reload,
  });

  if (home.isFailed && isEmpty) {
    return (
      <View style={styles.road}>
        {renderTop?.(false)}
        <StageTitle road={road} isLoading={false} />
        <ScreenContent isFailed hasWayOut={false} onReload={home.loadAgain} />
      </View>
    );
  }
  return (
    <View style={styles.road}>
      {renderTop?.(isLoading && isEmpty)}
      <StageTitle road={road} isLoading={isLoading} />
      <View
        style={[styles.levels, { paddingBottom: covered + GAP }]}
        {...onArrowKeys(home.step, 'horizontal')}
      >
        {isLoading && isEmpty ? (
          <Shimmer style={styles.placeholder} />
        ) : (
          <LevelCarousel
            // The key creates a new row for each stage, so that the row starts at the right scroll offset.
            key={levels[0]?.id}
            levels={levels}
            selected={selected}
            onSelect={home.selectLevel}
          />
        )}
        <SwipeArea onStep={home.step}>
          <ContentLevel
            key={selected}
            road={road}
            levelInfo={home.levelInfo}
            isLoadingContentLevel={isLoading}
            isFailed={home.isFailed}
            onReload={home.loadAgain}
            handleLearnOne={handleLearn}
            loadingDataCompleteStage={loadingDataCompleteStage}
            modalHighLightRef={modalHighLightRef}
          />
        </SwipeArea>
      </View>
      {wordsDue > 0 && (
        <View style={[styles.practice, { bottom: covered + GAP + footOf(home.levelInfo) }]}>
          <PracticeButton numberPractice={wordsDue} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  road: { flex: 1 },
  levels: { flex: 1 },
  placeholder: { flex: 0, height: ratioH(64), marginVertical: (ratioW(84) - ratioH(64)) / 2 },
  practice: { position: 'absolute', right: 0 },
});
