/*
 * Shows one lesson of an open stage and decides what a tap on it does: a lesson locked behind
 * sign-in asks a guest to register, and other lessons open the player and are tracked. The row of
 * the current lesson also hands its own view to `onShown` some time after it is laid out, which is
 * how the list learns where to scroll. The row keeps no state, just a ref to that view and the
 * means to cancel the pending report.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { handleShowPopupRegister } from '#/components/windows/popup-facade';
import { LOCK_TYPE } from '#/constants/listening-codes';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { DoneMark } from '#/features/study/study-outline/DoneMark';
import { useTimers } from '#/hooks/timers';
import { navigate } from '#/services/navigation';
import { trackingData } from '#/services/tracking';
import { actionRenderGym } from '#/store/flags';
import { useShallowEqualSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { ListeningLessonEntry } from '../records';

interface Props {
  data: ListeningLessonEntry;
  /**
   * The stage whose card holds this row. The player receives this id, whereas tracking sends the
   * `course_stage_id` of the lesson itself.
   */
  stageId?: ListeningLessonEntry['course_stage_id'];
  /** Whether this is the learner's current lesson. */
  isActive: boolean;
  onShown: (row: View | null) => void;
}

/**
 * Milliseconds until the rows above the current lesson have their final positions. Only then can the list
 * scroll to it.
 */
const LAID_OUT = 500;

export function ListeningLessonRow({ data, stageId, isActive, onShown }: Props) {
  const { lesson_id, name = '', description, is_done, lock_type, course_stage_id } = data;
  const dispatch = useDispatch();
  const isGuest = useShallowEqualSelector(({ user }) => !user.access_token);
  const row = useRef<View>(null);
  const after = useTimers();
  // Does nothing at first, so `show` can call it before a timer exists.
  const cancelShowing = useRef(() => {});
  // Other values of `lock_type` also give the row a lock icon, but don't stop a tap from opening
  // the lesson.
  const isLocked = lock_type === LOCK_TYPE.LOCK_SIGN_IN;

  // Each layout restarts the wait, so a row that is laid out at 0 ms and again at 200 ms reports
  // once, at 700 ms. The ref is read when the timer fires, not when it starts.
  function show() {
    cancelShowing.current();
    cancelShowing.current = after(LAID_OUT, () => onShown(row.current));
  }

  function handleDetail() {
    if (isLocked) {
      handleShowPopupRegister();
      return;
    }
    navigate(SCREEN_NAME.LISTENING_SCREEN, { lessonId: lesson_id, course_stage_id: stageId });
    dispatch(actionRenderGym({ data: { isRenderGym: true } }));
    // The name is sent in lower case with underscores, so "At the Cafe" becomes `at_the_cafe`.
    trackingData({
      screen_name: SCREEN_TRACKING.LISTEN_LIST,
      gesture: 'tap',
      widget_type: 'button',
      widget_name: name.replaceAll(' ', '_').toLowerCase(),
      widget_id: course_stage_id,
    });
  }

  // A locked row stays pressable for guests, because the tap is what brings up the register popup.
  // The done mark takes precedence over the small lock.
  return (
    <View ref={row} onLayout={isActive ? show : undefined}>
      <Pressable
        selected={isActive || undefined}
        disabled={isLocked && !isGuest}
        style={[styles.row, isActive && styles.active]}
        onPress={handleDetail}
      >
        <View style={[styles.icon, !!lock_type && styles.locked]}>
          <Icon
            name={lock_type ? 'lock' : 'play'}
            size={ratioW(18)}
            color={lock_type ? CommonColors.gray4 : CommonColors.jade_green}
          />
        </View>
        <View style={styles.texts}>
          <View style={styles.line}>
            <Text size={12} style={styles.description}>
              {description}
            </Text>
            {is_done ? <DoneMark size={ratioW(14)} /> : isLocked && <LockMark />}
          </View>
          <Text weight="semibold" style={styles.name}>
            {name}
          </Text>
        </View>
      </Pressable>
    </View>
  );
}

const LockMark = () => (
  <View accessible role="img" aria-label="Cần đăng nhập">
    <Icon name="lock" size={ratioW(12)} color={CommonColors.gray4} />
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(12),
    padding: ratioW(12),
    borderRadius: ratioW(12),
    backgroundColor: CommonColors.gray16,
  },
  active: { backgroundColor: CommonColors.jade_green3 },
  icon: {
    width: ratioW(36),
    height: ratioW(36),
    borderRadius: ratioW(18),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.jade_green6,
  },
  locked: { backgroundColor: CommonColors.gray15 },
  texts: { flex: 1, gap: ratioW(2) },
  line: { flexDirection: 'row', alignItems: 'center', gap: ratioW(6) },
  description: { flexShrink: 1, color: CommonColors.text8 },
  name: { fontSize: ratioW(16), color: CommonColors.text1 },
});
