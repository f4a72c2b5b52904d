/*
 * Loads a library video by its id, plays it, and reports the viewing: status 0 with the last
 * position when the learner leaves through the header, status 1 with the duration when the video
 * ends. The position travels from the player into a ref, from which the report is made. Around the
 * player, the screen also congratulates the learner on a mission, may ask for permission to notify
 * them after the video, and lets them report a mistake with a picture of the screen.
 */
import { useIsFocused } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useStore } from 'react-redux';

import { BrokenPage } from '#/components/failures/BrokenPage';
import { GlobalErrorBoundries } from '#/components/failures/GlobalErrorBoundries';
import { Icon } from '#/components/graphics/Icon';
import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { Loading } from '#/components/loaders/Loading';
import { popupCompleteMissionRef } from '#/components/overlay-refs';
import { screen } from '#/components/screen';
import { leaveScreen, ScreenContent } from '#/components/ScreenContent';
import { takeTurn } from '#/components/windows/turns';
import { SCREEN_NAME } from '#/constants/route-names';
import { REPORT_FEATURE } from '#/constants/tracking';
import {
  askForNotifications,
  mayAskForNotifications,
} from '#/features/account/notifications/turns';
import {
  GlobalReport,
  type GlobalReportHandle,
} from '#/features/feedback/reports-and-surveys/GlobalReport';
import { useLessonContent } from '#/features/lessons/lesson-base/lesson-content';
import { useReportPicture } from '#/features/lessons/lesson-base/report-picture';
import { inOrder } from '#/media/subtitle-cards/follow';
import { markFront } from '#/services/in-front';
import type { RootState } from '#/store/state';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import type { Id } from '#/utils/id';

import { requestDetailVideo, trackingView, type LibraryVideoDetail } from '../requests';
import { WatchedVideo } from './WatchedVideo';

const SCREEN = SCREEN_NAME.DETAIL_VIDEO_SCREEN;

/**
 * Passes `undefined` through while there is no video, and otherwise returns a copy with its lines
 * in order. The player and the cards below it expect sorted lines.
 */
const sortLines = (video?: LibraryVideoDetail) =>
  video && { ...video, scripts: inOrder(video.scripts) };

const isMissionOpen = ({ externalMissionLearnfeed }: RootState) =>
  externalMissionLearnfeed.isExternalMissionVideoLibraryLearnfeed;

/**
 * Returns whether the learner has come here for a mission of the road. If so, also congratulates them as
 * soon as the video has loaded.
 */
function useVideoMission(hasVideo: boolean) {
  const store = useStore<RootState>();
  // Read once, on the first render, and then kept. The answer therefore stays the same while the
  // screen is mounted, even if the flag in the store changes.
  const [isMission] = useState(() => isMissionOpen(store.getState()));
  useEffect(() => {
    // The flag is read again here, because it may have changed while the video was loading. The
    // effect depends on whether there is a video and not on the video itself, so new data for a
    // loaded video doesn't repeat the congratulations.
    if (!hasVideo || !isMissionOpen(store.getState())) return undefined;
    const mission = { missionName: 'Thư viện video', typeName: 'THU_VIEN_VIDEO' };
    // The result of `takeTurn` is returned to React as the effect's cleanup, which runs when
    // `hasVideo` changes or the screen unmounts.
    return takeTurn(() => popupCompleteMissionRef.current?.onShow(mission));
  }, [hasVideo, store]);
  return isMission;
}

/** The screen that plays a video of the library. */
function DetailVideo({ id }: { id: Id }) {
  const dispatch = useDispatch();
  // The last position of the video, in seconds. It is a ref so that its frequent updates don't
  // render the whole screen again, while `leave` can still read the latest value.
  const time = useRef(0);
  const sheet = useRef<GlobalReportHandle>(null);
  const { view, isCapturing, imageUri, handleReport } = useReportPicture(sheet);
  const {
    lesson: video,
    isLoading,
    isFailed,
    handleInitData,
  } = useLessonContent(requestDetailVideo, { id }, sortLines);
  // Besides the congratulations, this decides how the video opens: for a mission it waits for a
  // tap, otherwise it starts by itself.
  const isMission = useVideoMission(!!video);

  function leave() {
    leaveScreen();
    // A position of 0 is sent as the string '0', any other as a number. Leaving before the video
    // has begun sends '0', and leaving at 12.5 seconds sends 12.5.
    dispatch(trackingView({ data: { id, status: 0, view_time: time.current || '0' } }));
  }

  async function finish(duration: number) {
    dispatch(trackingView({ data: { id, status: 1, view_time: duration } }));
    // Taken before the `await`, since the learner may move on while the check is running.
    // `takeTurn` gets it together with the question.
    const isStillHere = markFront();
    if (!(await mayAskForNotifications(SCREEN))) return;
    takeTurn(
      () =>
        askForNotifications(
          SCREEN,
          'Luôn cập nhật những video nóng hổi?',
          'Chúng mình sẽ gửi thông báo khi có video mới. Với THE LUMORA số lượng video là không giới hạn.',
        ),
      isStillHere,
    );
  }

  // The view with the ref is the part for the report's picture. `collapsable={false}` keeps
  // Android from optimising its native view away. The loading sign and the report sheet are its
  // siblings, which keeps them out of that view. The status bar is hidden only while this screen
  // has the focus.
  return (
    <View style={styles.fill}>
      {useIsFocused() && <StatusBar hidden />}
      <View ref={view} collapsable={false} style={styles.screen}>
        <GlobalNewHeader
          title={video?.name}
          iconLeft={<Icon name="arrow-left" size={ratioW(24)} />}
          onPressLeft={leave}
          iconRight={<Icon name="flag" size={ratioW(24)} color={CommonColors.gray4} />}
          labelRight="Báo lỗi"
          onPressRight={handleReport}
        />
        <GlobalErrorBoundries fallBackComponent={BrokenPage}>
          <ScreenContent
            isLoading={isLoading}
            isFailed={isFailed}
            onReload={handleInitData}
            hasWayOut={false}
          >
            {video && (
              <WatchedVideo
                name={video.name}
                link={video.link}
                lines={video.scripts}
                isHeld={isMission}
                onTime={(seconds) => {
                  time.current = seconds;
                }}
                onEnd={finish}
                onReload={handleInitData}
              />
            )}
          </ScreenContent>
        </GlobalErrorBoundries>
      </View>
      {isCapturing && <Loading color={CommonColors.purple} style={styles.clear} />}
      <GlobalReport
        ref={sheet}
        step={1}
        feature={REPORT_FEATURE.gym_thu_vien_video}
        screenName="THU_VIEN_VIDEO"
        imageUri={imageUri}
        customAddonText={video}
      />
    </View>
  );
}

export default screen(SCREEN, DetailVideo, ['id']);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  screen: { flex: 1, backgroundColor: CommonColors.white },
  clear: { backgroundColor: CommonColors.transparent },
});
