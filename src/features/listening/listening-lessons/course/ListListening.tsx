import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { FlatList, StyleSheet, type View } from 'react-native';

import { useTimers } from '#/hooks/timers';
import { measureOnScreen, scrolledBy } from '#/platform/drawing/place-on-screen';
import { PullToReload } from '#/platform/input/pull-to-reload';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import type { ListeningCourseReply, ListeningStageEntry } from '../records';
import { ListeningStageCard } from './ListeningStageCard';

interface Props {
  course: ListeningCourseReply;
  isReloading: boolean;
  onPull: () => void;
  /** Shows or hides the screen's loading overlay. */
  onBusy: (isBusy: boolean) => void;
}

/**
 * Milliseconds after which the list has settled at a new scroll offset, and a screen that was left is out of
 * sight.
 */
const SETTLED_MS = 500;
/** Where the current lesson is scrolled to, in points from the top of the screen. */
const CURRENT_AT = 150;

/** Who opened a stage. An error while loading its lessons is only shown if it was the learner. */
export type OpenedBy = 'learner' | 'course';

/** The stages of the course. The current one opens by itself, and the list scrolls to its current lesson. */
export function ListListening({ course, isReloading, onPull, onBusy }: Props) {
  const after = useTimers();
  const list = useRef<FlatList<ListeningStageEntry>>(null);
  const offset = useRef(0);
  const [opened, setOpened] = useState<Record<number, OpenedBy | undefined>>({});
  const [currentLesson, setCurrentLesson] = useState<ListeningCourseReply['current_lesson_id']>();
  /** The index of the stage that the latest reply named as the current one. */
  const currentIndex = useRef(-1);
  /**
   * The indexes of the stages that the learner has opened or closed since the course was last requested. The
   * reply must not open these.
   */
  const turned = useRef(new Set<number>());
  const cancelOpening = useRef(() => {});
  const cancelClosing = useRef(() => {});

  const { stages = [], current_stage_id, current_lesson_id } = course;

  const open = (index: number, by?: OpenedBy) =>
    setOpened((others) => ({ ...others, [index]: by }));

  const openCurrent = useEffectEvent(() => {
    const index = stages.findIndex(({ stage_id }) => stage_id === current_stage_id);
    const isNew = index !== currentIndex.current;
    currentIndex.current = index;
    cancelOpening.current();
    if (index < 0) {
      onBusy(false);
      return;
    }
    const show = () => {
      if (!turned.current.has(index)) open(index, 'course');
      else if (!Object.values(opened).some(Boolean)) onBusy(false);
      setCurrentLesson(current_lesson_id);
    };
    if (!isNew) {
      show();
      return;
    }
    list.current?.scrollToIndex({ index, animated: false });
    cancelOpening.current = after(SETTLED_MS, show);
  });
  useEffect(() => openCurrent(), [course]);

  // After the learner has left the screen, the stages stay open for a moment, in case the learner comes
  // right back.
  useFocusEffect(
    useCallback(() => {
      cancelClosing.current();
      return () => {
        cancelOpening.current();
        turned.current.clear();
        setCurrentLesson(undefined);
        cancelClosing.current = after(SETTLED_MS, () => setOpened({}));
      };
    }, [after]),
  );

  const bringIntoView = (row: View | null) =>
    measureOnScreen(row, ({ py }) =>
      list.current?.scrollToOffset({
        offset: Math.max(0, scrolledBy(list.current, offset.current) + py - CURRENT_AT),
        animated: true,
      }),
    );

  return (
    <FlatList
      ref={list}
      data={stages}
      extraData={[opened, currentLesson]}
      keyExtractor={({ stage_id }, index) => String(stage_id ?? index)}
      renderItem={({ item, index }) => (
        <ListeningStageCard
          itemListening={item}
          course={course}
          openedBy={opened[index]}
          currentLesson={item.stage_id === current_stage_id ? currentLesson : undefined}
          onToggle={() => {
            turned.current.add(index);
            open(index, opened[index] ? undefined : 'learner');
          }}
          onBusy={onBusy}
          onCurrentRow={bringIntoView}
        />
      )}
      onScroll={({ nativeEvent }) => {
        offset.current = nativeEvent.contentOffset.y;
      }}
      scrollEventThrottle={16}
      // The stage hasn't been rendered yet. It will be once the list has scrolled near it.
      onScrollToIndexFailed={({ index, averageItemLength }) => {
        list.current?.scrollToOffset({ offset: index * averageItemLength, animated: false });
        after(SETTLED_MS, () => list.current?.scrollToIndex({ index, animated: false }));
      }}
      refreshControl={
        <PullToReload
          isReloading={isReloading}
          color={CommonColors.jade_green}
          onPull={() => {
            turned.current.clear();
            onPull();
          }}
        />
      }
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({
  content: { gap: ratioH(16), padding: ratioW(16), paddingBottom: ratioH(40) },
});
