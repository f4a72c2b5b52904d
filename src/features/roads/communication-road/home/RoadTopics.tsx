import {
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  type ReactNode,
  type Ref,
  type RefObject,
} from 'react';
import { StyleSheet, type View } from 'react-native';

import { useSelector } from '#/store/selectors';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';
import { isSame } from '#/utils/id';

import { rowKey, type HomeRow } from '../rows';
import { ModalUpComing, type UpComingHandle } from '../topics/ModalUpComing';
import { placeOfLesson, RoadmapTopicItem, type TopicItemHandle } from '../topics/RoadmapTopicItem';
import { START_HEIGHT } from '../topics/StartLearning';
import type { RoadState } from './road-state';
import { findTopic, searchedTopic, shownRows, type Road } from './road-window';
import { RoadList, type RoadListControls } from './RoadList';

/**
 * Where a topic's row has to be so that the topic's first lesson is in view. The road scrolls there when it
 * opens a topic.
 */
const FIRST_LESSON = placeOfLesson(24, 24 + START_HEIGHT);

export interface RoadTopicsHandle {
  closeAll: () => void;
}

interface Props {
  ref?: Ref<RoadTopicsHandle>;
  road: Road;
  buttons: RefObject<View | null>;
  goal: RoadState['goal'];
  /** Whether the learner must do the very first lesson before they can open any other. */
  isOnboarding: boolean;
  header: ReactNode;
  footer: ReactNode;
  onNearStart: () => void;
  onNearEnd: () => void;
  onSeen: (rows: { item: HomeRow }[]) => void;
  onLessonPress: (isOpening: boolean) => void;
}

/** The list of the road's stages and topics. It scrolls to the topic of `goal` and opens it. */
export function RoadTopics({
  ref,
  road,
  goal,
  isOnboarding,
  onSeen,
  onLessonPress,
  ...list
}: Props) {
  const pickedId = useSelector(({ search }) => searchedTopic(search.idSearch));
  const listRef = useRef<RoadListControls>(null);
  const upComing = useRef<UpComingHandle>(null);
  const topics = useRef(new Map<string, TopicItemHandle>());
  const seen = useRef<HomeRow[]>(undefined);
  const reached = useRef<Props['goal']>(undefined);
  const rows = shownRows(road);

  const closeAll = () => topics.current.forEach((topic) => topic.handleInActiveItem());
  useImperativeHandle(ref, () => ({ closeAll }), []);

  /**
   * Whether the learner can stay where they are in the list: a row that they were looking at is still there,
   * or no row was in view.
   */
  function hasKeptPlace() {
    const keys = new Set(rows.map(rowKey));
    return (
      seen.current && (!seen.current.length || seen.current.some((row) => keys.has(rowKey(row))))
    );
  }

  function reachGoal() {
    if (!goal || goal === reached.current || !listRef.current?.isOnPage()) return;
    reached.current = goal;
    const { isSearched, isAskedFor } = goal.aim;
    if (isOnboarding && !isSearched) {
      listRef.current.scrollToTop();
      return;
    }
    const item = rows[findTopic(rows, goal.topicId)];
    if (!item) return;
    const show = () => listRef.current?.scrollToItem({ item, animated: false, ...FIRST_LESSON });
    // A topic that was picked on another screen opens itself, with `OpenPickedTopic`.
    if (!isSearched) topics.current.get(rowKey(item))?.handleActiveItem(show);
    if (isAskedFor || !hasKeptPlace()) show();
  }
  const reachNewGoal = useEffectEvent(reachGoal);
  // This is a layout effect so that the learner never sees another part of the road first.
  useLayoutEffect(() => reachNewGoal(), [goal]);

  return (
    <>
      <RoadList
        {...list}
        ref={listRef}
        rows={rows}
        drawRow={(row) => (
          <RoadmapTopicItem
            ref={(topic) => {
              if (topic) topics.current.set(rowKey(row), topic);
              return () => void topics.current.delete(rowKey(row));
            }}
            item={row}
            modalUpComingRef={upComing}
            flatListRef={listRef}
            onActiveItem={onLessonPress}
            isDisableAllWithOnboard={isOnboarding}
            customActiveSearch={row.type !== 'TITLE' && isSame(row.id, pickedId)}
          />
        )}
        onSeen={(now) => {
          seen.current = now;
          onSeen(now.map((item) => ({ item })));
        }}
        onLayout={reachGoal}
        contentStyle={styles.content}
      />
      <ModalUpComing ref={upComing} />
    </>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: CommonSize.paddingBottom + ratioW(50) },
});
