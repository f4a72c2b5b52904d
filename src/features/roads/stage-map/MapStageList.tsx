import { useEffect, useEffectEvent, useRef, type RefObject } from 'react';
import { StyleSheet, View, type ScrollView } from 'react-native';
import { useDispatch } from 'react-redux';

import { SCREEN_NAME } from '#/constants/route-names';
import { useRoadInFront } from '#/features/course/learn-feed/roads';
import type { StageItem } from '#/features/course/learn-feed/store/road';
import { navigate } from '#/services/navigation';
import { useShallowEqualSelector } from '#/store/selectors';
import { CommonSize } from '#/theme/sizes';

import { MapStageRow } from './MapStageRow';

interface Props {
  lsStage: StageItem[];
  /**
   * Whether the map shows the vocabulary road that has its own screen outside the Learn tab. That road is
   * stored in the slice `stageWords`.
   */
  isOnlyTuVung: boolean;
  scrollViewRef: RefObject<ScrollView | null>;
}

/**
 * How long the map waits before it scrolls to the selected stage, in milliseconds. The rows are laid out by
 * then.
 */
const SCROLL_AFTER = 1200;

/** The stages from the first to the last, connected by dotted lines. */
export function MapStageList({ lsStage, isOnlyTuVung, scrollViewRef }: Props) {
  const dispatch = useDispatch();
  const { slice, actions } = useRoadInFront();
  const { stages, selectedStageId, selectedStageIndex } = useShallowEqualSelector((root) => {
    const road = root[isOnlyTuVung ? 'stageWords' : 'stage'];
    const { stages, selectedStageId, selectedStageIndex } = road;
    return { stages, selectedStageId, selectedStageIndex };
  });
  const heights = useRef<number[]>([]);
  const lastOpen = stages.findLastIndex(({ is_lock }) => is_lock === false);

  const showSelected = useEffectEvent(() => {
    const above = Array.from(
      { length: Math.max((selectedStageIndex ?? 0) - 1, 0) },
      (_, place) => heights.current[place] ?? 0,
    );
    const y = above.reduce((sum, height) => sum + height, 0) - CommonSize.srcHeight / 3 + 100;
    scrollViewRef.current?.scrollTo({ y: Math.max(y, 0), animated: true });
  });
  useEffect(() => {
    const timer = setTimeout(() => showSelected(), SCROLL_AFTER);
    return () => clearTimeout(timer);
  }, [selectedStageIndex]);

  function open({ id }: StageItem, place: number) {
    dispatch(actions.updateSelectedStageId({ data: { stageId: id, indexStage: place + 1 } }));
    navigate(slice === 'stageWords' ? SCREEN_NAME.HOME_WORD_SCREEN : SCREEN_NAME.HOME_SCREEN);
  }

  return (
    <View style={styles.path}>
      {lsStage.map((stage, place) => (
        <MapStageRow
          key={place}
          stage={stage}
          place={place}
          isActive={stage.stage_order === selectedStageIndex}
          isSelected={place + 1 === selectedStageIndex}
          isPassed={place < lastOpen}
          hasLine={place < lsStage.length - 1 || stage.id === selectedStageId}
          onPress={() => open(stage, place)}
          onLayout={({ nativeEvent }) => {
            heights.current[place] = nativeEvent.layout.height;
          }}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  path: {
    paddingTop: 134 - CommonSize.heightTopWithoutIphoneX,
    // Room for the rays of the trophy, which is shown below the stages.
    paddingBottom: 40,
    overflow: 'hidden',
  },
});
