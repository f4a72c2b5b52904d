/*
 * Shows a stage as a card that loads its lessons when it opens, and reloads them when a new course
 * reply arrives or the screen regains focus. The parent owns whether the card is open and who
 * opened it, and the card owns the lessons. `isShown` drives the loading through an effect, while
 * a press either toggles the stage in the parent or, if the open stage has no lessons, loads them
 * directly. The loading overlay belongs to the screen, so each path that turns it on has to turn
 * it off again through `onBusy`.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Gradient } from '#/components/graphics/Gradient';
import { Icon } from '#/components/graphics/Icon';
import { Pressable, TapSurface } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { showFailure } from '#/components/toasts/show-failure';
import { Picture } from '#/platform/drawing/picture';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { absoluteStyle } from '#/theme/sizes';

import type { ListeningCourseReply, ListeningLessonEntry, ListeningStageEntry } from '../records';
import { onRequestGetListeningDetail } from '../requests';
import { ListeningLessonRow } from './ListeningLessonRow';
import type { OpenedBy } from './ListListening';

interface Props {
  itemListening: ListeningStageEntry;
  /** The server's latest reply about the course. With each new reply, an open card reloads its lessons. */
  course: ListeningCourseReply;
  /**
   * Undefined while the stage is closed. Otherwise it also decides whether a failed load is
   * reported.
   */
  openedBy?: OpenedBy;
  /**
   * Set just for the card of the current stage, once the list has settled there. Setting it marks
   * the lesson's row as active.
   */
  currentLesson?: ListeningLessonEntry['lesson_id'];
  onToggle: () => void;
  onBusy: (isBusy: boolean) => void;
  onCurrentRow: (row: View | null) => void;
}

/** A stage of the course. It opens to show its lessons. */
export function ListeningStageCard({
  itemListening: stage,
  course,
  openedBy,
  currentLesson,
  onToggle,
  onBusy,
  onCurrentRow,
}: Props) {
  // Kept while the card is closed, so a stage that opens again shows its earlier lessons at once
  // while the request refreshes them.
  const [lessons, setLessons] = useState<ListeningLessonEntry[]>([]);
  const [request] = useRequest(onRequestGetListeningDetail);
  // Losing focus counts as closing, so coming back to the screen loads the lessons of an open
  // stage again.
  const isShown = useIsFocused() && !!openedBy;

  const hasLessons = lessons.length > 0;

  // The overlay appears just for the first load. With lessons already on screen, the reply
  // replaces them without covering anything. A failure leaves the lessons as they were.
  function load(by?: OpenedBy) {
    if (!hasLessons) onBusy(true);
    request({
      data: { stage_id: stage.stage_id },
      onSuccess(reply) {
        onBusy(false);
        // A reply without lessons gives an empty list, which makes the card look closed.
        setLessons(reply.lessons ?? []);
      },
      onFail(failure) {
        onBusy(false);
        if (by === 'learner') showFailure(failure);
      },
    });
  }
  // As effect events, these two read the latest props without being dependencies. Otherwise each
  // new `onBusy` function from the parent would start another request.
  const show = useEffectEvent(() => load(openedBy));
  const stopWaiting = useEffectEvent(() => onBusy(false));
  // The cleanup turns the overlay off when the card closes, loses focus, unmounts or gets a new
  // `course`. Without it, a card that goes away during its first load could leave the screen
  // covered.
  useEffect(() => {
    if (!isShown) return undefined;
    show();
    return () => stopWaiting();
  }, [isShown, course]);

  /**
   * Opens or closes the stage. An open stage without lessons looks closed, so a press loads its lessons
   * again.
   */
  function handlePress() {
    // Passing `learner` makes a failure visible even if the course had opened this stage. Toggling
    // here would close the stage instead of retrying.
    if (openedBy && !hasLessons) load('learner');
    else onToggle();
  }

  return (
    <TapSurface style={styles.card} onPress={handlePress}>
      <Pressable
        label={stage.name || 'Cấp độ'}
        expanded={!!openedBy && hasLessons}
        style={styles.head}
        onPress={handlePress}
      >
        <StageHead stage={stage} />
      </Pressable>
      {!!openedBy && hasLessons && (
        // This isn't a `FlatList`, because in browsers, one inside another leaves a timer running for good.
        <View style={styles.lessons}>
          {lessons.map((lesson, index) => {
            // Without the first check, a lesson without an id would count as current whenever
            // `currentLesson` is undefined.
            const isActive = lesson.lesson_id !== undefined && lesson.lesson_id === currentLesson;
            return (
              <ListeningLessonRow
                // The row mounts again when it becomes the current one. This calls its `onLayout`, which makes
                // the list scroll to it.
                key={`${lesson.lesson_id ?? index} ${isActive}`}
                data={lesson}
                stageId={stage.stage_id}
                isActive={isActive}
                onShown={onCurrentRow}
              />
            );
          })}
        </View>
      )}
    </TapSurface>
  );
}

function StageHead({ stage }: { stage: ListeningStageEntry }) {
  const { name, description, thumbnail, completed_lessons = 0, total_lessons = 0 } = stage;
  // 3 of 12 lessons give 0.25, a bar 25% wide, and 12 of 10 are capped at 1. With 0 of 0 this is
  // `NaN`, which is never drawn because the bar needs a total above 0.
  const done = Math.min(1, completed_lessons / total_lessons);

  return (
    <>
      <Picture source={thumbnail} style={styles.layer} aria-hidden />
      {/* Keeps the texts readable on any picture. */}
      <Gradient colors={SHADE} style={styles.layer} />
      <View style={styles.name}>
        <Icon name="headphones" size={ratioW(20)} color={CommonColors.white} />
        <Text size={16} weight="semibold" numberOfLines={1} style={styles.nameText}>
          {name}
        </Text>
      </View>
      <Text size={13} numberOfLines={2} style={styles.text}>
        {description}
      </Text>
      {total_lessons > 0 && (
        <View style={styles.progress}>
          <View style={styles.track}>
            <View style={[styles.filled, { width: `${done * 100}%` }]} />
          </View>
          <Text size={12} weight="semibold" style={styles.text}>
            {completed_lessons}/{total_lessons}
          </Text>
        </View>
      )}
    </>
  );
}

const SHADE = ['rgba(17, 24, 39, 0.85)', 'rgba(17, 24, 39, 0.5)'];

const styles = StyleSheet.create({
  card: {
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
    boxShadow: `0 4px 14px ${CommonColors.shadow}`,
  },
  head: {
    height: ratioW(124),
    justifyContent: 'space-between',
    padding: ratioW(16),
    borderRadius: ratioW(16),
    overflow: 'hidden',
    backgroundColor: CommonColors.jade_green5,
  },
  layer: { position: 'absolute', ...absoluteStyle },
  name: { flexDirection: 'row', alignItems: 'center', gap: ratioW(8) },
  nameText: { flexShrink: 1, color: CommonColors.white },
  text: { color: CommonColors.white },
  progress: { flexDirection: 'row', alignItems: 'center', gap: ratioW(8) },
  track: {
    width: ratioW(100),
    height: ratioW(6),
    borderRadius: ratioW(3),
    backgroundColor: CommonColors.white_02,
    overflow: 'hidden',
  },
  filled: { height: '100%', borderRadius: ratioW(3), backgroundColor: CommonColors.yellow },
  lessons: { gap: ratioW(8), padding: ratioW(12) },
});
