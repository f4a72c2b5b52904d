import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ImageBackground, ScrollView, StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Loading } from '#/components/loaders/Loading';
import { AlertModal, type AlertModalHandle } from '#/components/modals/AlertModal';
import { screen } from '#/components/screen';
import { Text } from '#/components/Text';
import { LOADING_MODE } from '#/constants/interface';
import { SCREEN_NAME } from '#/constants/route-names';
import { useRatingApp } from '#/features/feedback/ratings/finished-activities';
import { TYPE_RATING } from '#/features/feedback/ratings/logic/rules';
import { recommendRating } from '#/features/feedback/ratings/recommend-rating';
import { HeaderVideo } from '#/features/films/videos/HeaderVideo';
import { LookupText } from '#/features/films/videos/lookup/LookupText';
import type { DubbingResultParams } from '#/features/films/videos/route-params';
import {
  YellowInfoToast,
  type YellowInfoToastHandle,
} from '#/features/films/videos/YellowInfoToast';
import { useLessonWays } from '#/features/lessons/lesson-results/lesson-ways';
import { useLeaveOnce } from '#/hooks/leave-once';
import { popTo } from '#/services/navigation';
import { trackingScreen } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { Pictures } from '../pictures';
import { recordingsOf, useTakes } from '../replay/takes';
import { useDubNews } from '../use-dub-news';
import { DubFilm } from './DubFilm';
import { FilmButtons } from './FilmButtons';
import { getText, totalColor } from './verdicts';

const TOAST_MS = 3000;

const toList = () => popTo(SCREEN_NAME.LIST_VOICE_OVER_SCREEN);

/**
 * Returns the way on to the list of films. Signed-in learners see their new points first, unless they are in
 * an experiment group with plans or with a summary after each lesson.
 */
function useWayOn({ turn_play, leaderboard_activity, video }: DubbingResultParams['currentData']) {
  const dub = { turnPlay: turn_play, lessonId: video.id };
  const { moment, toPoints } = useLessonWays(dub, leaderboard_activity ?? 'LONG_TIENG');

  return useLeaveOnce(() => {
    const { isSignedIn, isRetentionFlow, isLearningEnergy, isLearningChoiceFlow } = moment();
    const hasOwnPlan = isRetentionFlow || isLearningEnergy || isLearningChoiceFlow;
    if (isSignedIn && !hasOwnPlan) toPoints(toList);
    else toList();
  });
}

/**
 * Asks the learner to rate the app, but only while nothing else is open above the result, and at most once.
 * Returns whether something is open above the result, or about to open.
 */
function useRatingQuestions(areTakesReady: boolean) {
  const { isHeld, wasAsked, noteQuestion } = useDubNews();
  useRatingApp(
    TYPE_RATING.LT,
    true,
    () => {
      noteQuestion();
      trackingScreen('pu_rating', 'done_long_tieng');
    },
    isHeld,
  );

  const isRecommended = useRef(false);
  const recommend = useEffectEvent(() => {
    if (isRecommended.current || wasAsked()) return;
    isRecommended.current = true;
    recommendRating('flow_dub', noteQuestion);
  });
  const isDue = areTakesReady && !isHeld;
  useEffect(() => {
    if (isDue) recommend();
  }, [isDue]);
  return isHeld;
}

/** The result of the dub in a film lesson. */
function DubbingResult({ scripts, backgroundUri, currentData, totalScore }: DubbingResultParams) {
  const { video } = currentData;
  const toast = useRef<YellowInfoToastHandle>(null);
  const alert = useRef<AlertModalHandle>(null);
  const [recordings] = useState(() => recordingsOf(scripts));
  const takes = useTakes(recordings);
  const handleEnd = useWayOn(currentData);
  const { paddingBottom } = useSafeAreaPadding();

  const isHeld = useRatingQuestions(!!takes);
  // Starts the film only when nothing is open above it, so that the learner doesn't miss the beginning.
  const [hasBegun, setBegun] = useState(false);
  if (takes && !isHeld && !hasBegun) setBegun(true);

  const verdict = getText(totalScore);
  return (
    <View style={styles.screen}>
      <HeaderVideo title={video.name ?? ''} onPress={handleEnd} />
      <View style={styles.film}>
        {takes && hasBegun ? (
          <DubFilm video={video} backgroundUri={backgroundUri} takes={takes} />
        ) : (
          <Loading mode={LOADING_MODE.SMALL} color={CommonColors.jade_green2} />
        )}
      </View>
      <View style={styles.body}>
        <ScrollView contentContainerStyle={styles.page}>
          <ImageBackground source={Pictures.img_score_large} style={styles.score}>
            <Text weight="bold" size={32} style={{ color: totalColor(totalScore) }}>
              {totalScore}
            </Text>
            <Text weight="semibold" size={12} style={styles.unit}>
              ĐIỂM
            </Text>
          </ImageBackground>
          <Text accessibilityRole="header" weight="bold" size={20} style={styles.title}>
            {verdict?.title}
          </Text>
          <Text size={14} style={styles.subtitle}>
            {verdict?.subtitle}
          </Text>
          <FilmButtons video={video} alert={alert} />
          <View style={styles.lines}>
            {scripts.map(({ id, script_en, word_stress, result }) => (
              <LookupText
                key={id}
                wordStress={word_stress}
                resultData={result}
                onError={(message) => toast.current?.show(message, TOAST_MS)}
              >
                {script_en}
              </LookupText>
            ))}
          </View>
        </ScrollView>
        <YellowInfoToast ref={toast} />
      </View>
      <View style={[styles.foot, { paddingBottom: paddingBottom + ratioW(16) }]}>
        <GlobalButton
          isLinear
          text="Hoàn thành"
          containerStyle={styles.button}
          onPress={handleEnd}
        />
      </View>
      <AlertModal ref={alert} />
    </View>
  );
}

export default screen(SCREEN_NAME.DUBBING_RESULT, DubbingResult, ['currentData']);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  // Keeps the player's own `zIndex` from putting the film above the rest of the screen.
  film: { zIndex: 0, height: ratioH(233), backgroundColor: CommonColors.black },
  body: { flex: 1, backgroundColor: CommonColors.gray3 },
  page: { padding: ratioW(16), gap: ratioW(12) },
  score: {
    alignSelf: 'center',
    width: ratioW(150),
    height: ratioW(150),
    alignItems: 'center',
    justifyContent: 'center',
  },
  unit: { color: CommonColors.text3 },
  title: { textAlign: 'center', color: CommonColors.text1 },
  subtitle: { textAlign: 'center', color: CommonColors.text2 },
  lines: {
    gap: ratioW(12),
    padding: ratioW(16),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
  },
  button: { width: '100%' },
  foot: { paddingTop: ratioW(12), paddingHorizontal: ratioW(16) },
});
