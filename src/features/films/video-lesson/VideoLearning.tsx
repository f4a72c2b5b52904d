/*
 * Shows a film lesson as two tabs, listening and dubbing, under one header. The film is loaded
 * once and its data is spread into both tabs, which lie on top of each other and keep their state
 * when the learner switches. `isDubbing` decides which tab is in front, and `InFront` tells the
 * tab's content. The dubbing tab reports through `setRecorded` that there is a recording, and the
 * ways out of the screen use this to decide whether to ask first.
 */
import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { Loading } from '#/components/loaders/Loading';
import { ModalClose, type ModalCloseHandle } from '#/components/modals/ModalClose';
import { leaveScreen, ScreenContent } from '#/components/ScreenContent';
import { SCREEN_NAME } from '#/constants/route-names';
import {
  GlobalReport,
  type GlobalReportHandle,
} from '#/features/feedback/reports-and-surveys/GlobalReport';
import { RerezOzabing } from '#/features/films/dubbing/RerezOzabing';
import { HeaderVideo } from '#/features/films/videos/HeaderVideo';
import { lessonScreen } from '#/features/lessons/lesson-base/lesson-screen';
import { useReportPicture } from '#/features/lessons/lesson-base/report-picture';
import { useBackPress } from '#/hooks/back-press';
import { InFront } from '#/hooks/in-front';
import { useOutOfSight } from '#/hooks/out-of-sight';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import type { Id } from '#/utils/id';

import { VideoUnderstandScreen } from './listening/VideoUnderstandScreen';
import { useFilm } from './use-film';

/** A film lesson. The learner watches a film and answers a question about it, then dubs it. */
function VideoLearning({ id, initTab }: { id: Id; initTab?: 'dubbing' }) {
  // `film` is absent until it has loaded. The content counts as loading only while there is
  // neither a film nor a failure, so that a failed load can offer `reload`.
  const { film, isFailed, reload } = useFilm(id);
  // `initTab` gives only the first value. If the prop changes later, the tab in front stays the
  // same.
  const [isDubbing, setDubbing] = useState(initTab === 'dubbing');
  // Kept here and not in the dubbing tab, because `leave` needs it.
  const [isRecorded, setRecorded] = useState(false);
  const stopQuestion = useRef<ModalCloseHandle>(null);
  const report = useRef<GlobalReportHandle>(null);
  const { view, isCapturing, imageUri, handleReport } = useReportPicture(report);

  // While the film loads, this is false even if the lesson was opened on the dubbing tab.
  const isAtDub = !!film && isDubbing;
  const ask = () => stopQuestion.current?.onShow();
  // The header's button asks only on the dubbing tab, and only once something is recorded.
  // Otherwise it leaves at once.
  const leave = () => (isAtDub && isRecorded ? ask() : leaveScreen());
  // The back press differs from the header's button away from a loaded dubbing tab: there it asks
  // every time. On the dubbing tab both follow `leave`.
  useBackPress(() => (isAtDub ? leave() : ask()));

  // The `view` ref holds the header and the content, but not the spinner, the question or the
  // report form, which are its siblings. `collapsable={false}` keeps React Native from flattening
  // away the native view that the ref points to.
  return (
    <View style={styles.fill}>
      <View ref={view} collapsable={false} style={styles.lesson}>
        <HeaderVideo
          loading={!film}
          isListeningTab={!isDubbing}
          onPress={leave}
          onPressTab={(isListening) => setDubbing(!isListening)}
          right={film && <HeaderIcon icon={FLAG} label="Báo lỗi" onPress={handleReport} />}
        />
        <ScreenContent
          isFailed={isFailed}
          isLoading={!film && !isFailed}
          onReload={reload}
          // The header already has a way out.
          hasWayOut={false}
        >
          {film && (
            <View style={styles.fill}>
              <Tab isInFront={!isDubbing}>
                <VideoUnderstandScreen {...film} onDub={() => setDubbing(true)} />
              </Tab>
              <Tab isInFront={isDubbing}>
                <RerezOzabing {...film} setRecorded={setRecorded} />
              </Tab>
            </View>
          )}
        </ScreenContent>
      </View>
      {isCapturing && <Loading color={CommonColors.purple} style={styles.clear} />}
      <ModalClose
        ref={stopQuestion}
        subTitle="Bản lồng tiếng hiện tại của bạn sẽ không được lưu lại"
        handleStop={leaveScreen}
      />
      <GlobalReport
        ref={report}
        step={1}
        imageUri={imageUri}
        feature="gym_long_tieng_video"
        screenName="LONG_TIENG_VIDEO"
      />
    </View>
  );
}

export default lessonScreen(SCREEN_NAME.VIDEO_LEARNING, VideoLearning, ['id']);

/** A tab that is mounted when it first comes to the front, and then stays mounted. */
function Tab({ isInFront, children }: { isInFront: boolean; children: ReactNode }) {
  // A lesson opened on the listening tab starts with true there and false for dubbing, so the
  // dubbing tab costs nothing until it is wanted.
  const [isBuilt, setBuilt] = useState(isInFront);
  // Setting state during the render makes React render the tab again at once, before its children.
  // The check of `isBuilt` is needed to end this after one round. Nothing sets it back to false,
  // so a tab keeps its state once it is built.
  if (isInFront && !isBuilt) setBuilt(true);
  const reach = useOutOfSight(!isInFront);
  return (
    <View {...reach} style={[StyleSheet.absoluteFill, !isInFront && styles.behind]}>
      {isBuilt && <InFront value={isInFront}>{children}</InFront>}
    </View>
  );
}

/**
 * Made once, outside the component, so that each render passes the same element.
 */
const FLAG = <Icon name="flag" size={ratioW(24)} color={CommonColors.gray4} />;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  lesson: { flex: 1, backgroundColor: CommonColors.white },
  behind: { opacity: 0 },
  clear: { backgroundColor: CommonColors.transparent },
});
