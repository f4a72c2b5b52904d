import { useIsFocused } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type ScrollView } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Loading } from '#/components/loaders/Loading';
import { PagedScroll } from '#/components/paged-list/PagedScroll';
import { screen } from '#/components/screen';
import { leaveScreen, ScreenContent } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { REPORT_FEATURE } from '#/constants/tracking';
import {
  GlobalReport,
  type GlobalReportHandle,
} from '#/features/feedback/reports-and-surveys/GlobalReport';
import { linesOf } from '#/features/films/dubbing/logic/lines';
import { VideoOverVoice } from '#/features/films/voice-over/player/VideoOverVoice';
import { useReportPicture } from '#/features/lessons/lesson-base/report-picture';
import { navigate, type ParamsOf } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';
import type { Id } from '#/utils/id';
import { formatView } from '#/utils/numbers';

import { RecommendedVideos } from '../parts/RecommendedVideos';
import { useRecommended } from '../recommended';
import { ScriptVideo } from './ScriptVideo';
import { useWatched } from './use-watched';

type Params = ParamsOf<typeof SCREEN_NAME.WATCH_VIDEO_SCREEN>;

/** The screen on which the learner watches a film before dubbing it. */
function WatchVideoScreen({ id, isFromLearnfeed }: Params) {
  const { detail, isChanging, isBusy, isFailed, reload, choose } = useWatched(id);
  const pages = useRecommended(detail?.recommend_section);
  const [time, setTime] = useState(0);
  // Counts how many times the learner has chosen a film. As the player's key, it makes every chosen film
  // start from the beginning, even if it is the same film again.
  const [turn, setTurn] = useState(0);
  const page = useRef<ScrollView>(null);
  const report = useRef<GlobalReportHandle>(null);
  const { view, isCapturing, imageUri, handleReport } = useReportPicture(report);
  const { paddingTop, paddingBottom } = useSafeAreaPadding();
  const isInFront = useIsFocused();

  function watch(next: Id) {
    choose(next);
    setTurn(turn + 1);
  }
  // Scrolls to the top when a film is chosen, and again when it has loaded, because the new content can
  // interrupt the first scrolling.
  const filmInFront = detail?.video.id;
  useEffect(() => page.current?.scrollTo({ y: 0 }), [turn, filmInFront]);

  if (isFailed) {
    return (
      <View style={styles.screen}>
        <ScreenContent isFailed onReload={reload} />
      </View>
    );
  }
  const video = detail?.video;
  return (
    <View style={styles.screen}>
      {isInFront && <StatusBar hidden />}
      <View ref={view} collapsable={false} style={styles.screen}>
        <PagedScroll
          ref={page}
          pages={pages}
          bounces={false}
          showsVerticalScrollIndicator={false}
          stickyHeaderIndices={[0]}
          contentContainerStyle={{ paddingBottom }}
        >
          <View style={[styles.film, { paddingTop }]}>
            <VideoOverVoice
              key={turn}
              uri={isChanging ? undefined : video?.link}
              scripts={video?.scripts}
              handleBack={leaveScreen}
              handleReport={handleReport}
              getTimeNow={(seconds) => setTime(seconds * 1000)}
            />
          </View>
          {video && (
            <View style={styles.about}>
              <View>
                <Text accessibilityRole="header" size={18} weight="bold" style={styles.name}>
                  {video.name}
                </Text>
                <Text size={12} style={styles.facts}>
                  {[video.level, video.category_name, `${formatView(video.view_count, 1)} lượt xem`]
                    .filter(Boolean)
                    .join('  |  ')}
                </Text>
              </View>
              <ScriptVideo key={video.id} scripts={linesOf(video.scripts)} time={time} />
              <GlobalButton
                isLinear
                text="Bắt đầu lồng tiếng"
                borderRadius={ratioW(16)}
                containerStyle={styles.start}
                isLoading={isBusy || isChanging}
                onPress={() =>
                  navigate(SCREEN_NAME.NEW_VOICE_OVER_SCREEN, { dataProp: detail, isFromLearnfeed })
                }
              />
            </View>
          )}
          <RecommendedVideos videos={pages.items} shade={0.4} onChoose={watch} />
        </PagedScroll>
      </View>
      {isCapturing && <Loading />}
      <GlobalReport
        ref={report}
        step={1}
        feature={REPORT_FEATURE.gym_long_tieng_video}
        screenName="LONG_TIENG_VIDEO"
        customAddonText={{ data: { video: detail, listVideo: pages.items } }}
        imageUri={imageUri}
      />
    </View>
  );
}

export default screen(SCREEN_NAME.WATCH_VIDEO_SCREEN, WatchVideoScreen, ['id']);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  film: { backgroundColor: CommonColors.black },
  about: { gap: ratioW(16), padding: ratioW(16) },
  name: { color: CommonColors.text1 },
  facts: { marginTop: ratioW(4), color: CommonColors.text7 },
  start: { width: '100%' },
});
