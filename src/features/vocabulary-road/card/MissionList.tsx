/*
 * Draws the missions of a level as a vertical list, one wrapper for each mission, and reports the
 * hidden ones to the store. One hook finds the review to point out, and its index goes on to the
 * scrolling hook, which moves the list there. Both hooks and the rows share the indexes of
 * `missions`, so the array has to be mapped whole and in order.
 */
import { useEffect, type RefObject } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { Gradient } from '#/components/Gradient';
import type { HighLightHandle } from '#/features/learn-feed/components/ModalHighLight';
import type { Road } from '#/features/learn-feed/roads';
import { checkMissionHidden } from '#/features/learn-feed/store/actions';
import type { LevelInfo, LevelMission } from '#/features/learn-feed/store/road';
import { CommonColors } from '#/theme/colors';
import { ratioBelow189, ratioH, ratioW } from '#/theme/scale';

import { Item } from './Item';
import { isDrawn, isLevelDone } from './missions';
import { useFirstReview } from './use-first-review';
import { LIST_END, useMissionScroll } from './use-mission-scroll';

interface Props {
  road: Road;
  levelInfo: LevelInfo;
  missions: LevelMission[];
  modalHighLightRef: RefObject<HighLightHandle | null>;
}

export function MissionList({ road, levelInfo, missions, modalHighLightRef }: Props) {
  const dispatch = useDispatch();
  // Worked out once from the whole list and handed to each drawn row.
  const isDoneMission = isLevelDone(missions);
  const { reviewIndex, reviewRef } = useFirstReview(levelInfo, missions, modalHighLightRef);
  const { listProps, placeOf, hasMore } = useMissionScroll(missions, reviewIndex);

  // A lesson that ends asks whether the level has a mission in store that has not shown yet.
  useEffect(() => {
    // Sends one action for each hidden mission, with that mission's type. It runs again whenever
    // `missions` is a new array, even with equal content.
    for (const { is_hidden, type_learn_symbol } of missions) {
      if (!is_hidden) continue;
      dispatch(checkMissionHidden({ data: { haveMissionHidden: true, type_learn_symbol } }));
    }
  }, [dispatch, missions]);

  // A mission that isn't drawn still gets its empty wrapper, whose onLayout fills the slot of that
  // index. Filtering the list first would shift the measured places against reviewIndex.
  return (
    <View style={styles.list}>
      <ScrollView
        {...listProps}
        bounces={false}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        {missions.map((mission, index) => (
          <View
            key={mission.level_mission_user_id}
            style={index > 0 && isDrawn(mission) && styles.divided}
            onLayout={placeOf(index)}
          >
            {isDrawn(mission) && (
              <Item
                ref={index === reviewIndex ? reviewRef : undefined}
                road={road}
                item={mission}
                levelInfo={levelInfo}
                isDoneMission={isDoneMission}
                isMarked={index === reviewIndex}
              />
            )}
          </View>
        ))}
      </ScrollView>
      {hasMore && <Gradient colors={FADE} angle={180} style={styles.fade} />}
    </View>
  );
}

/**
 * Adding 00 to the colour gives the same white with no opacity, which works as long as
 * CommonColors.white is written with six hex digits.
 */
const FADE = [`${CommonColors.white}00`, CommonColors.white];

/**
 * LIST_END is also what the scrolling hook subtracts from the content height, and the margin in
 * `divided` equals its ROW_GAP. Change them together, or the list stops at the wrong place. The
 * fade lets touches through to the list.
 */
const styles = StyleSheet.create({
  list: { flex: 1, marginTop: ratioW(ratioBelow189 ? 12 : 20) },
  content: { paddingBottom: LIST_END },
  divided: { marginTop: 1 + 2 * ratioH(8) },
  fade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 32, pointerEvents: 'none' },
});
