import { useIsFocused } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AlertModal, type AlertModalHandle } from '#/components/modals/AlertModal';
import { PagedScroll } from '#/components/paged-list/PagedScroll';
import { LeadHome, screen } from '#/components/screen';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { REPORT_FEATURE } from '#/constants/tracking';
import { displayNameOf } from '#/features/account/accounts/display-name';
import {
  GlobalReport,
  type GlobalReportHandle,
} from '#/features/feedback/reports-and-surveys/GlobalReport';
import { FooterComponent } from '#/features/films/dub-lists/FooterComponent';
import { useRecommended } from '#/features/films/dub-lists/recommended';
import type { FreshVoiceOver, PastVoiceOver } from '#/features/films/videos/route-params';
import { useReportPicture } from '#/features/lessons/lesson-base/report-picture';
import { navigate, popTo, replace } from '#/services/navigation';
import { trackingScreen } from '#/services/tracking';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { useTakes } from '../replay/takes';
import { useDubNews } from '../use-dub-news';
import { ScriptVideoFinish } from './ScriptVideoFinish';
import { DONE, Sharing } from './Sharing';
import { shownDub } from './shown-dub';
import { VoiceOverFilm } from './VoiceOverFilm';

/**
 * The result of a new or past dub. If a campaign opens the screen, there is no dub, and the learner is led
 * home.
 */
function VoiceOverFinishScreen(given: object) {
  const params = given as FreshVoiceOver | PastVoiceOver;
  const dub = params.isHistory ? params.dataHistory : params.currentData;
  return dub ? <Result {...params} /> : <LeadHome />;
}

export default screen(SCREEN_NAME.VOICE_OVER_FINISH_SCREEN, VoiceOverFinishScreen);

function Result(params: FreshVoiceOver | PastVoiceOver) {
  const isFromLearnfeed = !params.isHistory && params.isFromLearnfeed;
  const [{ id, name, result, recordings, ...dub }] = useState(() => shownDub(params));
  const takes = useTakes(recordings);
  const pages = useRecommended(result.recommend_section);
  const profile = useSelector(({ user }) => user.profile);
  const [time, setTime] = useState(0);
  const alert = useRef<AlertModalHandle>(null);
  const report = useRef<GlobalReportHandle>(null);
  const { view, imageUri, handleReport } = useReportPicture(report);
  const { paddingTop, paddingBottom } = useSafeAreaPadding();
  const isFocused = useIsFocused();

  useEffect(() => trackingScreen(DONE), []);

  // Starts the film only when nothing is open above it, so that the learner doesn't miss the beginning.
  const { isHeld } = useDubNews(params.isHistory);
  const [hasBegun, setBegun] = useState(false);
  if (takes && !isHeld && !hasBegun) setBegun(true);

  function handleRelearn() {
    const again = { id, key: String(id), isFromLearnfeed };
    if (params.isHistory) replace(SCREEN_NAME.WATCH_VIDEO_SCREEN, again);
    else navigate(SCREEN_NAME.WATCH_VIDEO_SCREEN, again);
  }

  return (
    <View ref={view} collapsable={false} style={styles.screen}>
      {isFocused && <StatusBar hidden />}
      <PagedScroll pages={pages} bounces={false} contentContainerStyle={{ paddingBottom }}>
        <View style={[styles.film, { paddingTop }]}>
          <VoiceOverFilm
            {...dub}
            takes={hasBegun ? takes : undefined}
            onMove={setTime}
            handleReport={handleReport}
            handleBack={() =>
              isFromLearnfeed
                ? navigate(SCREEN_NAME.HOME_WORD_SCREEN)
                : popTo(SCREEN_NAME.LIST_VOICE_OVER_SCREEN)
            }
          />
        </View>
        <View style={styles.head}>
          <Text accessibilityRole="header" size={18} weight="bold" style={styles.name}>
            {name}
          </Text>
          <Text size={14} style={styles.maker}>
            Siêu phẩm lồng tiếng của {displayNameOf(profile)}
          </Text>
        </View>
        <ScriptVideoFinish scripts={dub.lines} time={time} dataResult={result} />
        <Sharing idVideo={id} name={name} modalRef={alert} handleRelearn={handleRelearn} />
        <View style={styles.line} />
        <FooterComponent videos={pages.items} />
      </PagedScroll>
      <AlertModal ref={alert} />
      <GlobalReport
        ref={report}
        step={1}
        imageUri={imageUri}
        feature={REPORT_FEATURE.gym_long_tieng_video}
        screenName="LONG_TIENG_VIDEO"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  film: { backgroundColor: CommonColors.black },
  head: { gap: ratioW(4), padding: ratioW(16) },
  name: { color: CommonColors.text1 },
  maker: { color: CommonColors.text3 },
  line: { height: ratioW(8), backgroundColor: CommonColors.gray7 },
});
