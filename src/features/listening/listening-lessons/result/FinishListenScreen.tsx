/*
 * Shows the score of a finished listening lesson with matching praise, and leads the learner on. A
 * press of the button first looks for a suggested change of stage. If there is one, `ModalUnLock`
 * opens, and the learner's choice comes back through `handleStop`. Otherwise, signed-in learners
 * and those who came from home go straight to `goToUserRankingScreen`, which picks the way on,
 * while other guests return to the previous screen.
 */
import { useIsFocused } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { screen } from '#/components/screen';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { useRatingApp } from '#/features/feedback/ratings/finished-activities';
import { TYPE_RATING } from '#/features/feedback/ratings/logic/rules';
import { useLessonWays } from '#/features/lessons/lesson-results/lesson-ways';
import { useLeaveOnce } from '#/hooks/leave-once';
import { GlobalVariable } from '#/services/global-variable';
import { goBack } from '#/services/navigation';
import { trackingScreen } from '#/services/tracking';
import { reloadRoad } from '#/store/flags';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { ListeningFinishParams } from '../route-params';
import { ModalUnLock } from './ModalUnLock';
import { praiseFor } from './news-texts';
import { isStageNews, wayFromResult, type WayOn } from './ways-on';

/** Leads to what follows the result. Repeated presses are ignored. */
function useWayOn(lesson: ListeningFinishParams) {
  const { moment, toPoints, toReturnFlow, isFindingFlow } = useLessonWays(lesson, 'NGHE_HIEU');

  // `next` is the learner's choice in `ModalUnLock`. Without one it is `goBack`, so the ways
  // 'next' and 'back' then lead to the same place.
  const goToUserRankingScreen = useLeaveOnce((next: () => void = goBack) => {
    const ways: Record<WayOn, () => void> = {
      back: goBack,
      'return flow': () => toReturnFlow(next),
      next,
      // The points screen and the return flow are handed `next`, so the learner's choice isn't
      // lost when one of them comes first.
      points: () => toPoints(next),
    };
    // `moment` is called at the press, not while rendering.
    ways[wayFromResult(moment())]();
  });
  return { goToUserRankingScreen, isFindingFlow };
}

/** The result of a listening lesson: its score, and a button to continue. */
function FinishListenScreen(params: ListeningFinishParams) {
  // Without `data`, there is no stage news and no score. The screen then shows only the praise for
  // an unknown score.
  const { data = {}, stageId, isFromHome } = params;
  const dispatch = useDispatch();
  const [isTelling, setTelling] = useState(false);
  const { goToUserRankingScreen, isFindingFlow } = useWayOn(params);
  const leave = useLeaveOnce(goBack);

  useRatingApp(TYPE_RATING.NH, true, () => trackingScreen('pu_rating', 'done_nghe_hieu'));

  function handleFinish() {
    // Stage news comes before the other cases, so guests see it as well. The window's buttons then
    // continue through `handleStop`, not through this function.
    if (isStageNews(data)) {
      setTelling(true);
    } else if (isFromHome || GlobalVariable.accessToken) {
      if (isFromHome) dispatch(reloadRoad());
      goToUserRankingScreen();
    } else {
      leave();
    }
  }

  function handleStop(next?: () => void) {
    // Without `next`, the learner stays in their stage, and the road is reloaded. With it, they
    // leave for another stage or the learning home.
    if (!next) dispatch(reloadRoad());
    goToUserRankingScreen(next);
  }

  // An unknown score stays undefined, because rounding it would give NaN. The praise is chosen by
  // the rounded score, so it fits the number on the screen: 89.5 is shown as 90 and gets the
  // highest praise.
  const score = data.score === undefined ? undefined : Math.round(data.score);
  const { title, text } = praiseFor(score);

  // The score is compared with undefined further down, so that a score of 0 is still shown.
  return (
    <View style={styles.screen}>
      {useIsFocused() && <StatusBar style="light" />}
      <View style={[styles.circle, styles.wide]} />
      <View style={[styles.circle, styles.narrow]} />
      <View style={styles.result}>
        {score !== undefined && (
          <View accessible accessibilityLabel={`${score} điểm`} style={styles.score}>
            <Text weight="bold" style={styles.number}>
              {score}
            </Text>
            <Text weight="bold" size={32} style={styles.unit}>
              đ
            </Text>
          </View>
        )}
        <Text accessibilityRole="header" size={24} weight="semibold" style={styles.text}>
          {title}
        </Text>
        <Text size={16} style={styles.text}>
          {text}
        </Text>
      </View>
      <GlobalButton
        isLinear
        text="Hoàn thành"
        isLoading={isFindingFlow}
        containerStyle={styles.button}
        onPress={handleFinish}
      />
      <ModalUnLock
        isVisible={isTelling}
        onHide={() => setTelling(false)}
        data={data}
        stageId={stageId}
        handleStop={handleStop}
      />
    </View>
  );
}

export default screen(SCREEN_NAME.FINISH_LISTEN_SCREEN, FinishListenScreen);

/**
 * Half the width as the radius makes the square round: a width of 496 gets a radius of 248, both
 * scaled by `ratioW`.
 */
const circle = (width: number) => ({
  width: ratioW(width),
  height: ratioW(width),
  borderRadius: ratioW(width / 2),
});

/**
 * The circles are positioned absolutely, so they take no room from the result, and `overflow` cuts
 * off what reaches past the screen.
 */
const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: CommonColors.blue1,
  },
  circle: { position: 'absolute', backgroundColor: 'rgba(255, 255, 255, 0.1)' },
  wide: circle(496),
  narrow: circle(314),
  result: { alignItems: 'center', gap: ratioW(8), maxWidth: ratioW(327) },
  score: { flexDirection: 'row', alignItems: 'flex-end' },
  number: { fontSize: ratioW(80), lineHeight: ratioW(100), color: CommonColors.white },
  unit: { marginBottom: ratioW(16), color: CommonColors.white },
  text: { maxWidth: ratioW(270), textAlign: 'center', color: CommonColors.white },
  button: { position: 'absolute', bottom: ratioW(48), width: ratioW(327) },
});
