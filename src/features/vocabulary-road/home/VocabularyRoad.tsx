/*
 * Puts together a stage of the road and ties its parts to one state. useLevels supplies the
 * levels, the selected place and the details; the carousel changes the selection, and the card
 * shows what was loaded for it. useLearnAction gets the same level and supplies the handler with
 * which the card opens a mission.
 */
import type { ReactNode, RefObject } from 'react';
import { StyleSheet, View } from 'react-native';

import type { HighLightHandle } from '#/features/learn-feed/components/ModalHighLight';
import type { Road } from '#/features/learn-feed/roads';
import { useShallowEqualSelector } from '#/store/selectors';

import { ContentLevel } from '../card/ContentLevel';
import { PracticeButton } from '../review/PracticeButton';
import { useLearnAction } from '../routing/use-learn-action';
import { LevelCarousel } from './LevelCarousel';
import { StageTitle } from './StageTitle';
import { useLevels } from './use-levels';

/**
 * `road` also names the part of the store that is read here, through road.slice.
 */
interface Props {
  road: Road;
  modalHighLightRef: RefObject<HighLightHandle | null>;
  /** What stands above the stage, and may wait for it. */
  renderTop?: (isLoading: boolean) => ReactNode;
}

/** A stage of the vocabulary road: its levels in a row, and the card of the selected one. */
export function VocabularyRoad({ road, modalHighLightRef, renderTop }: Props) {
  // The one source for row and card, so both agree on which level is selected.
  const home = useLevels(road);
  const { levels, selected, isLoading } = home;
  // A missing count is taken as 0, which hides the practice button.
  const wordsDue = useShallowEqualSelector(
    (state) => state[road.slice].number_practice_word_and_phrase ?? 0,
  );
  // When the selected level isn't in the row, `selected` is -1 and levelItem is undefined.
  const { handleLearn, loadingDataCompleteStage } = useLearnAction({
    road,
    levelInfo: home.levelInfo,
    levelItem: levels[selected],
    reload: home.reload,
  });

  // The keys force a fresh start. Another number of levels mounts the carousel anew, so that its
  // initial scroll position applies again; another selected place mounts a new card, without the
  // local state of the last one.
  return (
    <View style={styles.road}>
      {renderTop?.(isLoading)}
      <StageTitle road={road} isLoading={isLoading} />
      <LevelCarousel
        key={levels.length}
        levels={levels}
        selected={selected}
        onSelect={home.selectLevel}
      />
      <View style={styles.card}>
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
      </View>
      {wordsDue > 0 && (
        <View style={styles.practice}>
          <PracticeButton numberPractice={wordsDue} />
        </View>
      )}
    </View>
  );
}

/**
 * The practice button floats over the card and takes no room from it.
 */
const styles = StyleSheet.create({
  road: { flex: 1 },
  card: { flex: 1, alignItems: 'center' },
  practice: { position: 'absolute', right: 0, bottom: 120 },
});
