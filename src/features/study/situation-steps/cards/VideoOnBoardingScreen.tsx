/*
 * Plays a film over the whole screen and leaves the step when it ends or is skipped. Opening the
 * step starts a measurement of the loading time and reports the lesson to the store. After that,
 * events of the player drive the state: progress decides whether the film counts as watched, and a
 * pause, an error or a stall brings up the skip button. The end of the film and the skip button
 * share one way out, which records the exit only if the step can really be left.
 */
import { useIsFocused } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { useStepExit } from '#/components/steps/step-exit';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { GESTURE, WIDGET } from '#/constants/tracking';
import { endStudyView, useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import { updateLessonLearn } from '#/features/study/study-lessons/requests';
import type { StudyStepProps } from '#/features/study/study-lessons/step';
import { noteAction, watchAction } from '#/features/study/study-lessons/watching';
import { useBlockBack } from '#/hooks/back-press';
import { FullScreenVideo } from '#/media/players/FullScreenVideo';
import { monitoring } from '#/services/monitoring';
import { trackingData, trackingScreen, trackPress } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { hitSlop } from '#/theme/sizes';

import type { WatchVideoData } from '../content';

const SCREEN = SCREEN_NAME.WATCH_VIDEO_SCREEN;
const TRACKED_NAME = SCREEN_TRACKING.WATCH_VIDEO_SCREEN;
/** The share of the film that a learner must have reached to count as having watched it. */
const WATCHED = 0.9;

const VIDEO = { service: 'video' };
/**
 * Puts the screen's name before each action, so that 'skip_video' is recorded as the screen name
 * followed by '_skip_video'.
 */
const note = (what: string) => noteAction(`${SCREEN}_${what}`, VIDEO);

/** A film that fills the screen. When it ends or is skipped, the lesson continues. */
export function VideoOnBoardingScreen({ data, lesson_id, onNext }: StudyStepProps<WatchVideoData>) {
  const { link } = data.data;
  const dispatch = useDispatch();
  const [paused, setPaused] = useState(false);
  // Without a link there is nothing to play, so the film counts as over from the start and the
  // skip button is there at once.
  const [isOver, setOver] = useState(!link);
  const [isStuck, setStuck] = useState(false);
  // A ref and not state, because nothing on the screen depends on it and the next progress event
  // must see the change at once.
  const isWatched = useRef(false);
  // Holds the function that ends the loading measurement. It is undefined until the effect below
  // has run, hence the optional call later.
  const stopLoading = useRef<ReturnType<typeof watchAction>>(undefined);
  const { leave } = useStepExit(onNext);
  const isFocused = useIsFocused();
  useBlockBack();
  useEndStudyView('watch_video');

  // Runs once when the step opens. As an effect event it can read `lesson_id` without making it a
  // dependency, which would send the update again on a change.
  const begin = useEffectEvent(() => {
    stopLoading.current = watchAction(`${SCREEN}_loading_video`, VIDEO);
    dispatch(updateLessonLearn({ data: { lesson_id } }));
    trackingScreen(TRACKED_NAME);
  });
  useEffect(() => begin(), []);

  // Reports the film as watched at most once. With a duration of 100, second 89 gives 0.89 and is
  // ignored, while second 90 gives 0.9 and counts. A duration of 0 means that no share can be
  // computed yet, so it is ruled out before the division.
  function noteTime(time: number, duration: number) {
    if (isWatched.current || duration === 0 || time / duration < WATCHED) return;
    isWatched.current = true;
    trackingData({
      screen_name: TRACKED_NAME,
      gesture: GESTURE.WATCH,
      widget_type: WIDGET.XEM_VIDEO,
      widget_name: 'xem_het_video',
    });
  }

  // Marking the film as over brings up the skip button, so a film that fails to load doesn't hold
  // the learner in a step where going back is blocked.
  function fail() {
    setOver(true);
    const name = `${SCREEN}_error_video`;
    monitoring.addError(name, {
      ...VIDEO,
      interaction_flow: name,
      source: 'api',
      error: 'video_error',
    });
  }

  // `leave` comes first and acts as the gate: if it refuses, nothing is recorded, so a repeated
  // end event isn't noted twice. Only a skip is also tracked as a press, since the end of the film
  // isn't one.
  function goOn(how: 'end_video' | 'skip_video') {
    if (!leave({ fade: 0 })) return;
    setOver(true);
    if (how === 'skip_video') trackPress(TRACKED_NAME, how);
    note(how);
  }

  return (
    <View style={styles.step}>
      {isFocused && <StatusBar hidden />}
      <FullScreenVideo
        uri={link}
        paused={paused}
        setPaused={setPaused}
        isOver={isOver}
        note={'Video chưa mở được.\nBạn bỏ qua để học tiếp nhé!'}
        onTap={(isPaused) => note(isPaused ? 'pause_video' : 'play_video')}
        onLoad={() => endStudyView('watch_video')}
        onReadyForDisplay={() => stopLoading.current?.({ message: 'onReadyForDisplay' })}
        onMove={noteTime}
        onGrab={() => note('sliding_start')}
        onDrop={() => note('sliding_stop')}
        onEnd={() => {
          // Counts the film as watched. After a jump to the end, the player may not have reported the new
          // position.
          noteTime(1, 1);
          goOn('end_video');
        }}
        onError={fail}
        onReload={() => {
          // A new attempt clears the error state, which would also remove the skip button. Setting
          // `isStuck` keeps the button there while the film loads again, and nothing sets it back.
          setOver(false);
          setStuck(true);
        }}
        onStuck={() => setStuck(true)}
      />
      {(paused || isOver || isStuck) && (
        <Pressable
          activeOpacity={0.7}
          hitSlop={hitSlop}
          style={styles.skip}
          onPress={() => goOn('skip_video')}
        >
          <Text size={14} weight="semibold" style={styles.skipText}>
            Bỏ qua
          </Text>
          <Icon name="skip-forward" filled size={ratioW(16)} color={CommonColors.white} />
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  step: { flex: 1, alignSelf: 'stretch', backgroundColor: CommonColors.black },
  skip: {
    position: 'absolute',
    top: ratioW(50),
    right: ratioW(24),
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(6),
    height: ratioW(36),
    paddingHorizontal: ratioW(14),
    borderRadius: ratioW(18),
    backgroundColor: CommonColors.shadow2,
  },
  skipText: { color: CommonColors.white },
});
