import { useEffect, type RefObject } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { Gradient } from '#/components/graphics/Gradient';
import type { LevelInfo, LevelMission } from '#/features/account/way-in/levels';
import type { HighLightHandle } from '#/features/course/learn-feed/components/ModalHighLight';
import type { Road } from '#/features/course/learn-feed/roads';
import { checkMissionHidden } from '#/features/course/learn-feed/store/actions';
import { listInDraggedView } from '#/platform/input/mouse-drag';
import { CommonColors } from '#/theme/colors';
import { ratioBelow189, ratioW } from '#/theme/scale';

import { Item } from './Item';
import { ROW_GAP } from './list-stops';
import { isDrawn, isLevelDone } from './missions';
import { Placeholder } from './Placeholder';
import { useFirstReview } from './use-first-review';
import { useMissionScroll } from './use-mission-scroll';

interface Props {
  road: Road;
  levelInfo: LevelInfo;
  missions: LevelMission[];
  modalHighLightRef: RefObject<HighLightHandle | null>;
}

export function MissionList({ road, levelInfo, missions, modalHighLightRef }: Props) {
  const dispatch = useDispatch();
  const isDoneMission = isLevelDone(missions);
  const { reviewIndex, reviewRef } = useFirstReview(levelInfo, missions, modalHighLightRef);
  const { listProps, placeOf, isCutAbove, isCutBelow } = useMissionScroll(missions, reviewIndex);

  // Stores that the level has a hidden mission, which is then introduced at the end of a study lesson.
  useEffect(() => {
    for (const { is_hidden, type_learn_symbol } of missions) {
      if (!is_hidden) continue;
      dispatch(checkMissionHidden({ data: { haveMissionHidden: true, type_learn_symbol } }));
    }
  }, [dispatch, missions]);

  return (
    <View style={styles.list}>
      <ScrollView
        {...listProps}
        bounces={false}
        showsVerticalScrollIndicator={false}
        style={listInDraggedView}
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
      {isCutAbove && <Gradient colors={FADE} angle={0} style={[styles.fade, styles.above]} />}
      {isCutBelow && <Gradient colors={FADE} angle={180} style={[styles.fade, styles.below]} />}
    </View>
  );
}

/** Placeholders for the missions while they load. */
export const AwaitedMissions = () => (
  <View style={styles.list}>
    {[0, 1].map((index) => (
      <View key={index} style={[styles.awaited, index > 0 && styles.divided]}>
        <Placeholder style={styles.label} />
        <Placeholder style={styles.progress} />
      </View>
    ))}
  </View>
);

const FADE = [`${CommonColors.white}00`, CommonColors.white];

const styles = StyleSheet.create({
  list: { flex: 1, marginTop: ratioW(ratioBelow189 ? 12 : 20) },
  divided: { marginTop: ROW_GAP },
  awaited: { gap: ratioW(6) },
  label: { width: ratioW(100), height: ratioW(22) },
  progress: { width: ratioW(120), height: ratioW(18) },
  fade: { position: 'absolute', left: 0, right: 0, pointerEvents: 'none' },
  above: { top: 0, height: ROW_GAP },
  below: { bottom: 0, height: 32 },
});
