import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { Images } from '#/assets/images';
import { screen } from '#/components/screen';
import { ScreenContent } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { FeastPicture } from '#/features/lessons/lesson-results/components/FeastPicture';
import { ResultFooter } from '#/features/lessons/lesson-results/components/ResultFooter';
import { useLeaveOnce } from '#/hooks/leave-once';
import { Image } from '#/platform/drawing/image';
import { openLearnHome, replace } from '#/services/navigation';
import { trackingScreen, trackPress } from '#/services/tracking';
import { reloadRoad } from '#/store/flags';
import { AppConfig } from '#/theme/app-config';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';
import type { FinishedTalk } from '../route-params';
import { getPronunciationStyle, getReflexStyle, nearestPercentOf, NO_RESULT } from './bands';
import type { ProduceVideoSummary } from './requests';
import { useTalkSummary } from './use-talk-summary';

const TRACKED = 'produce/summary';

/** The result of a filmed talk in the learner's first situation. */
function Result(talk: FinishedTalk) {
  const { lesson_id } = talk;
  const dispatch = useDispatch();
  const { summary, isLoading, load } = useTalkSummary(talk);

  useEffect(() => {
    trackingScreen(TRACKED);
    trackingScreen(AppConfig.screen.video_produce_summary);
  }, []);

  const tryAgain = useLeaveOnce(() => {
    dispatch(reloadRoad());
    replace(SCREEN_NAME.STUDY_SCREEN, { lesson_id });
  });
  const goHome = useLeaveOnce(() => {
    trackPress(TRACKED, 'trang_chu');
    openLearnHome();
  });

  return (
    <View style={styles.screen}>
      <ScreenContent
        isLoading={isLoading}
        isFailed={!summary}
        onReload={load}
        onLeave={openLearnHome}
      >
        <ScrollView bounces={false} contentContainerStyle={styles.content}>
          <FeastPicture style={styles.feast}>
            <Image source={Images.img_welcome} style={styles.welcome} aria-hidden />
            <View style={styles.stars} aria-hidden>
              <Image source={Pictures.img_start1} style={styles.star} />
              <Image source={Pictures.img_start2} style={styles.middleStar} />
              <Image source={Pictures.img_start3} style={styles.star} />
            </View>
          </FeastPicture>
          <Text role="heading" size={26} weight="bold">
            Tuyệt vời
          </Text>
          <View style={styles.texts}>
            <Text size={16}>Bạn vừa hoàn thành</Text>
            <Text size={16} weight="bold" style={styles.challenge}>
              THỬ THÁCH NHẬP VAI ĐẦU TIÊN
            </Text>
          </View>
          <Points {...summary?.summary_data} />
        </ScrollView>
        <ResultFooter
          text="Trang chủ"
          onPress={goHome}
          second={!!lesson_id && { text: 'Thử lại', onPress: tryAgain }}
        />
      </ScreenContent>
    </View>
  );
}

export default screen(SCREEN_NAME.FINISH_POINT_SCREEN, Result, ['lesson_detail_id']);

/** Response times above this many seconds are too slow. */
const SLOW = 7;

function Points({
  pronounce_score = 0,
  response_time = 0,
}: NonNullable<ProduceVideoSummary['summary_data']>) {
  const percent = nearestPercentOf(pronounce_score);
  return (
    <View style={styles.points}>
      <ItemPoint
        title="PHÁT ÂM"
        value={`${percent}%`}
        verdict={percent ? getPronunciationStyle(percent) : NO_RESULT}
      />
      <ItemPoint
        title="PHẢN XẠ"
        value={`${response_time}s`}
        verdict={response_time ? getReflexStyle(response_time, SLOW) : NO_RESULT}
      />
    </View>
  );
}

interface PointProps {
  title: string;
  value: string;
  verdict: typeof NO_RESULT;
}

const ItemPoint = ({ title, value, verdict: { text, color } }: PointProps) => (
  <View accessible style={styles.point}>
    <Text size={13} weight="semibold" style={styles.pointTitle}>
      {title}
    </Text>
    <Text size={28} weight="bold" style={{ color }}>
      {value}
    </Text>
    <Text size={13} weight="medium" style={[styles.verdict, { color }]}>
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  content: { alignItems: 'center', gap: ratioW(8), paddingBottom: ratioW(24) },
  feast: { alignSelf: 'stretch', height: ratioW(320), marginBottom: ratioW(44) },
  welcome: { width: ratioW(228), height: ratioW(165), marginBottom: ratioW(36) },
  stars: {
    position: 'absolute',
    bottom: -ratioW(32),
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: ratioW(8),
  },
  star: { width: ratioW(60), height: ratioW(60) },
  middleStar: { width: ratioW(80), height: ratioW(80), marginBottom: ratioW(12) },
  texts: { alignItems: 'center', gap: ratioW(4) },
  challenge: { color: CommonColors.jade_green2 },
  points: { alignSelf: 'stretch', flexDirection: 'row', gap: ratioW(12), padding: ratioW(16) },
  point: {
    flex: 1,
    alignItems: 'center',
    gap: ratioW(4),
    padding: ratioW(14),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.gray3,
  },
  pointTitle: { color: CommonColors.text8 },
  verdict: { textAlign: 'center' },
});
