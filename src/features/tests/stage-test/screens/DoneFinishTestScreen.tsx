/*
 * Shows the result of a stage test: it fetches the summary whenever it is needed, then plays one
 * timeline that brings in the head, the body and the footer. The route parameters decide the rest:
 * with `re_learn` set, the footer offers to take the test again and a close button appears.
 * Otherwise the footer leads on to the retention flow or home, and a second button replays the
 * answers. The parameters travel on from here, because both the replay and a new test open the
 * test screen with them.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { Icon } from '#/components/graphics/Icon';
import { Staged, useTimeline } from '#/components/graphics/Staged';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { screen } from '#/components/screen';
import { leaveScreen, ScreenContent } from '#/components/ScreenContent';
import { showFailure } from '#/components/toasts/show-failure';
import { SCREEN_NAME } from '#/constants/route-names';
import { useLearnHome } from '#/features/course/learn-feed/learn-home';
import { useGoRetentionFlow } from '#/features/course/retention/hand-over';
import { ResultFooter } from '#/features/lessons/lesson-results/components/ResultFooter';
import { useBlockBack } from '#/hooks/back-press';
import { useLeaveOnce } from '#/hooks/leave-once';
import { navigate, type ParamsOf } from '#/services/navigation';
import { reloadRoad } from '#/store/flags';
import { useOpening } from '#/store/use-opening';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useNavPadding } from '#/theme/sizes';

import { placeQuestions } from '../logic/sections';
import { startOf } from '../logic/start';
import { requestTestFinish, summaryTestFinishAction, type StageTestResult } from '../requests';
import { ResultBody } from '../result/ResultBody';
import { ResultHead, useHeadHeight } from '../result/ResultHead';
import { timesOf } from '../result/timeline';

type Finished = ParamsOf<'DONE_FINISH_TEST_SCREEN'>;

/** The result of a stage test, either right after it or when the learner looks up a completed mission. */
function DoneFinishTestScreen(finished: Finished) {
  const [request, isLoading] = useRequest(summaryTestFinishAction);
  // Undefined until the first reply, then the summary or 'failed'. A reload leaves the old value
  // in place until its reply arrives, so only `isLoading` tells that a newer one is on its way.
  const [result, setResult] = useState<StageTestResult | 'failed'>();
  const goHome = useHome();
  const { turn_play, level_mission_user_id, stage_id, re_learn } = finished;
  const isInFront = useIsFocused();

  function load() {
    request({
      data: { turn_play, level_mission_user_id, stage_id },
      onSuccess: setResult,
      onFail: () => setResult('failed'),
    });
  }

  useBlockBack();
  // As an effect event it reads the latest `result` and `re_learn` without making the effect
  // depend on them. 'failed' counts as a result here, so without `re_learn` a failed load is
  // repeated by the reload button alone, not by coming back to the screen.
  const arrive = useEffectEvent(() => {
    // A learner who comes back may have taken the test again, which changes the result.
    if (!result || re_learn) load();
  });
  // Runs on mounting and at each change of focus, but loads only when the screen comes to the
  // front. If `result` were a dependency, each reply of a looked-up result would start the next
  // load.
  useEffect(() => {
    if (isInFront) arrive();
  }, [isInFront]);

  return (
    <View style={styles.screen}>
      <ScreenContent
        isLoading={isLoading || !result}
        isFailed={result === 'failed'}
        onReload={load}
        onLeave={goHome}
      >
        {result && result !== 'failed' && <Result result={result} finished={finished} />}
      </ScreenContent>
    </View>
  );
}

export default screen('DONE_FINISH_TEST_SCREEN', DoneFinishTestScreen, ['level_mission_user_id']);

/**
 * Returns a function that leads to the Learn tab. It also reloads the road, because the test may have
 * completed a mission.
 */
function useHome() {
  const dispatch = useDispatch();
  const goHome = useLearnHome();
  return () => {
    dispatch(reloadRoad());
    goHome();
  };
}

/**
 * Body, footer and head all follow the same `time`, and its end comes from the same `times` as
 * their ranges, so a change of the ranges in `timesOf` needs no second change here. The body
 * starts below the head through its top margin. The head and the close button come later in the
 * tree and so are drawn over what precedes them.
 */
function Result({ result, finished }: { result: StageTestResult; finished: Finished }) {
  // A score may arrive as text, so "87.5" becomes 87.5 before it is used for the timing and the
  // head.
  const score = Number(result.total_score);
  const isLookedUp = !!finished.re_learn;
  const times = timesOf(score, isLookedUp);
  const [time] = useTimeline({ length: times.end, duration: times.end });
  const headHeight = useHeadHeight();

  return (
    <>
      <Staged
        time={time}
        from={times.body[0]}
        to={times.body[1]}
        style={[styles.body, { marginTop: headHeight }]}
      >
        <ResultBody result={result} time={time} start={times.bars} />
      </Staged>
      <Staged time={time} from={times.footer[0]} to={times.footer[1]}>
        {isLookedUp ? (
          <Relearn finished={finished} />
        ) : (
          <WaysOn result={result} finished={finished} />
        )}
      </Staged>
      <ResultHead score={score} times={times} time={time} />
      {isLookedUp && <Close />}
    </>
  );
}

function Close() {
  // The button is placed absolutely, so it has to add the navigation padding to its own distance
  // from the top.
  const top = useNavPadding() + ratioH(14);
  return (
    <View style={[styles.close, { top }]}>
      <HeaderIcon
        icon={<Icon name="x" color={CommonColors.white} />}
        label="Đóng"
        onPress={leaveScreen}
      />
    </View>
  );
}

function WaysOn({ result, finished }: { result: StageTestResult; finished: Finished }) {
  const dispatch = useDispatch();
  const goHome = useHome();
  const { isRetentionFlow, goToRetentionFlow, isFindingFlow } = useGoRetentionFlow(leaveScreen);

  // Rebuilds the playable list and the progress lines from the saved answers. `isDetail` comes
  // after the spread so that it holds whatever `finished` contains. The result stays underneath,
  // and on return it is shown without a new request, since these buttons appear only without
  // `re_learn`.
  function seeDetail() {
    const { module, data_line } = placeQuestions(result.module, true);
    navigate(SCREEN_NAME.FINISH_TEST_SCREEN, {
      ...finished,
      isDetail: true,
      data: { module },
      data_line,
    });
  }

  // Asks for the retention flow at the moment of the press, not at rendering. Going home already
  // reloads the road, so only the other way has to dispatch the reload itself, before it leaves.
  const leave = useLeaveOnce(() => {
    if (!isRetentionFlow()) return goHome();
    dispatch(reloadRoad());
    goToRetentionFlow();
  });

  return (
    <ResultFooter
      text="Hoàn thành"
      isLoading={isFindingFlow}
      second={{ text: 'Xem chi tiết', containerStyle: styles.detail, onPress: seeDetail }}
      onPress={leave}
    />
  );
}

/**
 * Fetches a fresh test and opens it only when the reply is there; a failure shows a message and
 * leaves the learner on the result. The request needs just the stage, but the mission's id is
 * handed on too, because the result of the new attempt is looked up by it.
 */
function Relearn({ finished: { stage_id, level_mission_user_id } }: { finished: Finished }) {
  const [request] = useOpening(requestTestFinish);

  function takeAgain() {
    request({
      data: { stage_id },
      onSuccess(test) {
        const mission = { stage_id, level_mission_user_id };
        // The fields of `startOf` come last, so they win over those of the mission where both have
        // the same key.
        navigate(SCREEN_NAME.FINISH_TEST_SCREEN, { ...mission, ...startOf(test) });
      },
      onFail: showFailure,
    });
  }

  return <ResultFooter text="Làm lại" onPress={takeAgain} />;
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  body: { flex: 1 },
  close: { position: 'absolute', left: ratioW(16) },
  detail: {
    borderWidth: 1,
    borderColor: CommonColors.jade_green,
    backgroundColor: CommonColors.white,
  },
});
