import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, type RefObject } from 'react';
import {
  ScrollView,
  StyleSheet,
  View,
  type LayoutChangeEvent,
  type LayoutRectangle,
} from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { LEARN_TYPE } from '#/constants/server-codes';
import type { HighLightHandle } from '#/features/learn-feed/components/ModalHighLight';
import type { Road } from '#/features/learn-feed/roads';
import { checkMissionHidden } from '#/features/learn-feed/store/actions';
import type { LevelInfo, LevelMission } from '#/features/learn-feed/store/road';
import { measureOnScreen } from '#/platform/place-on-screen';
import type { RootState } from '#/store/state';
import { ratioBelow189, ratioH, ratioW } from '#/theme/scale';

import { Item } from './Item';
import { isDrawn, isLevelDone, openingPlace } from './missions';

/** Milliseconds in which the learner sees the list's beginning, before it moves to its place. */
const OPENING = 1500;
/** After that, the list has come to rest. */
const AT_REST = OPENING + 600;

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
  const { listProps, placeOf } = useOpeningScroll(missions, reviewIndex);

  // A lesson that ends asks whether the level has a mission in store that has not shown yet.
  useEffect(() => {
    for (const { is_hidden, type_learn_symbol } of missions) {
      if (!is_hidden) continue;
      dispatch(checkMissionHidden({ data: { haveMissionHidden: true, type_learn_symbol } }));
    }
  }, [dispatch, missions]);

  return (
    <ScrollView
      {...listProps}
      bounces={false}
      showsVerticalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={styles.content}
    >
      {missions.map((mission, index) => (
        <View key={mission.level_mission_user_id} onLayout={placeOf(index)}>
          {isDrawn(mission) && (
            <View style={index > 0 && styles.divided}>
              <Item
                ref={index === reviewIndex ? reviewRef : undefined}
                road={road}
                item={mission}
                levelInfo={levelInfo}
                isDoneMission={isDoneMission}
                isMarked={index === reviewIndex}
              />
            </View>
          )}
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * Moves the list to the first mission that isn't done, unless the learner has moved it meanwhile. A
 * review that is about to be pointed out has to be in sight.
 */
function useOpeningScroll(missions: LevelMission[], reviewIndex: number) {
  const list = useRef<ScrollView>(null);
  const places = useRef<LayoutRectangle[]>([]);
  const height = useRef(0);
  const isMoved = useRef(false);

  const open = useEffectEvent(() => {
    const review = places.current[reviewIndex];
    if (isMoved.current && !review) return;
    const y = review
      ? Math.max(review.y + review.height - height.current, 0)
      : places.current[openingPlace(missions)]?.y;
    list.current?.scrollTo({ y, animated: true });
  });

  useEffect(() => {
    isMoved.current = false;
    const timer = setTimeout(() => open(), OPENING);
    return () => clearTimeout(timer);
  }, [missions, reviewIndex]);

  return {
    listProps: {
      ref: list,
      onScroll: () => void (isMoved.current = true),
      onLayout: ({ nativeEvent }: LayoutChangeEvent) =>
        void (height.current = nativeEvent.layout.height),
    },
    placeOf:
      (index: number) =>
      ({ nativeEvent }: LayoutChangeEvent) =>
        void (places.current[index] = nativeEvent.layout),
  };
}

/** The first review of words on the road is pointed out, once, until it has been explained. */
function useFirstReview(
  { level_view_id }: LevelInfo,
  missions: LevelMission[],
  modalHighLightRef: Props['modalHighLightRef'],
) {
  const reviewRef = useRef<View>(null);
  const isPointedOut = useRef(false);
  const isFocused = useIsFocused();
  const isNew = useSelector(({ user }: RootState) => user.isFirstShowPractice);

  const checkShowPractice = (mission: LevelMission) =>
    isNew &&
    level_view_id === 'LEVEL 2' &&
    mission.type_learn_symbol === LEARN_TYPE.ON_TU &&
    isDrawn(mission);
  const reviewIndex = missions.findIndex(checkShowPractice);

  const pointOut = useEffectEvent(() =>
    measureOnScreen(reviewRef.current, ({ px: fx, py: fy }) => {
      const review = missions[reviewIndex];
      if (isPointedOut.current || !review) return;
      isPointedOut.current = true;
      modalHighLightRef.current?.handleUpdateItem(review, { fx, fy });
    }),
  );

  const isDue = isFocused && reviewIndex >= 0;
  useEffect(() => {
    if (!isDue) return undefined;
    const timer = setTimeout(() => pointOut(), AT_REST);
    return () => clearTimeout(timer);
  }, [isDue, missions]);

  return { reviewIndex, reviewRef };
}

const styles = StyleSheet.create({
  list: { flex: 1, marginTop: ratioW(ratioBelow189 ? 12 : 20) },
  content: { paddingBottom: ratioW(32) },
  divided: { paddingTop: 1 + 2 * ratioH(8) },
});
