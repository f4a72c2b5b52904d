/*
 * Plays a topic's exercises one after the other, saves each one that ends, and then picks where
 * the learner goes. The reply is shaped into a list of playable exercises and a turn number, and
 * `index` says which exercise is current. An exercise that ends or is skipped calls `handleNext`,
 * which moves the index, saves, and after the last exercise calls `finish`. That waits for the
 * saves if it has to, and leaves the choice of the next screen to `leadOn`. The lesson run can
 * refuse the end of a step, and then nothing is moved or saved.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Loading } from '#/components/loaders/Loading';
import { screen } from '#/components/screen';
import { ScreenContent } from '#/components/ScreenContent';
import { SCREEN_NAME } from '#/constants/route-names';
import { useFlows } from '#/features/course/learn-feed/flows';
import { useGoRetentionFlow } from '#/features/course/retention/hand-over';
import {
  GlobalReport,
  type GlobalReportHandle,
} from '#/features/feedback/reports-and-surveys/GlobalReport';
import { useLessonContent } from '#/features/lessons/lesson-base/lesson-content';
import { useLessonRun } from '#/features/lessons/lesson-base/lesson-run';
import { LessonProgress } from '#/features/lessons/lesson-base/LessonProgress';
import { LessonSteps } from '#/features/lessons/lesson-base/LessonSteps';
import { useReportPicture } from '#/features/lessons/lesson-base/report-picture';
import { clipped } from '#/platform/drawing/clipped';
import { goBack, replace, type ParamsOf } from '#/services/navigation';
import { useCollectedSaves } from '#/store/saves/collected-saves';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { BackHeader } from '../components/BackHeader';
import { Exercise } from '../exercises/Exercise';
import { isPlayable } from '../exercises/playable';
import { requestPracticeExercise, submitPractice, type PracticeExerciseSet } from '../requests';

/** The topic that is reviewed if the route names none. */
const FIRST_TOPIC = 1;
/** The number of exercises that the progress bar shows until they have loaded. */
const EXPECTED_EXERCISES = 5;

/**
 * Filters before anything is counted, so the progress and the test for the last exercise ignore
 * what the app can't play. A reply without a list gives no exercises, and no reply gives
 * undefined.
 */
const shapeRun = (reply?: PracticeExerciseSet) =>
  reply && {
    exercises: (reply.practice_details ?? []).filter(isPlayable),
    turnPlay: reply.turn_play,
  };

/** Plays the exercises of a topic's review, then opens the page with its points. */
function PracticeScreen({ data = {} }: Partial<ParamsOf<'PRACTICE_SCREEN'>>) {
  const { topic_id, dataPracticeGpt } = data;
  // With `||`, an id of 0 also falls back to the first topic.
  const topicId = topic_id || FIRST_TOPIC;

  const run = useLessonRun();
  const { lesson, isLoading, isFailed, handleInitData } = useLessonContent(
    requestPracticeExercise,
    { topic_id: topicId, type: 1 },
    shapeRun,
  );
  // Until the reply is there, the list is empty and `exercise` is undefined, so `handleNext`
  // returns at once.
  const { exercises = [], turnPlay } = lesson ?? {};
  const [index, setIndex] = useState(0);
  // Undefined once the index has passed the last exercise. The content then counts as loading, so
  // the learner sees no empty page before the next screen opens.
  const exercise = exercises[index];

  const saves = useCollectedSaves(submitPractice);
  const { isLearningEnergy } = useFlows();
  const { isRetentionFlow, goToRetentionFlow } = useGoRetentionFlow();

  const isSignedIn = useSelector(({ user }) => !!user.access_token);
  const sheet = useRef<GlobalReportHandle>(null);
  // The `view` ref goes on the inner view. The spinner and the report sheet are outside it, so
  // they aren't part of what it holds.
  const { view, isCapturing, imageUri, handleReport } = useReportPicture(sheet);

  // The order matters: a learner with energy plans goes back even if the return flow would apply
  // too. The points page replaces this screen, so going back from there doesn't reopen a finished
  // review.
  function leadOn() {
    if (isLearningEnergy) return run.end(goBack);
    if (isRetentionFlow()) return goToRetentionFlow();
    run.end(() =>
      replace(SCREEN_NAME.USER_PRACTICE_ADD_EXP_SCREEN, { topicId, turnPlay, dataPracticeGpt }),
    );
  }

  async function finish() {
    // Called for all learners, even those who don't wait, because it also sends failed saves
    // again. The last exercise must have been handed to `saves` before this.
    const allEnded = saves.finish();
    // What the server suggests next depends on the saves, so they must have ended. Learners with plans by
    // their energy see no suggestion, and needn't wait.
    if (!isLearningEnergy) await allEnded;
    run.whenFree(leadOn);
  }

  // The step has to end first. If the run refuses, as it does when the same exercise reports its
  // end twice, the function returns before it saves, so no exercise is saved double.
  function handleNext() {
    if (!exercise || !run.endStep(() => setIndex(index + 1))) return;
    const { practice_detail_id } = exercise;
    // Saved under its place in the filtered list, which can differ from its place in the server's
    // reply.
    saves.save(index, { practice_detail_id, turn_play: turnPlay });
    // `index` still has the value of this render, so it names the exercise that has just ended.
    // With two exercises, the end of the second gives 1 === 2 - 1 and starts `finish`.
    if (index === exercises.length - 1) void finish();
  }

  // Draws the current exercise and the coming one. Past the end of the list it gives undefined, so
  // nothing follows the last exercise. Both get the same `handleNext`, which ends the current
  // exercise whichever of them calls it.
  const draw = (at: number) =>
    exercises[at] && <Exercise data={exercises[at]} toNextModule={handleNext} />;

  return (
    <View style={styles.screen}>
      <View ref={view} collapsable={false} style={styles.screen}>
        <BackHeader
          iconRight={isSignedIn && FLAG}
          labelRight="Báo lỗi"
          onPressRight={handleReport}
        />
        <LessonProgress place={index + 1} length={exercises.length || EXPECTED_EXERCISES} />
        <View style={styles.body}>
          <ScreenContent
            isLoading={isLoading || (exercises.length > 0 && !exercise)}
            isFailed={isFailed}
            isEmpty={!exercises.length}
            onReload={handleInitData}
            hasWayOut={false}
          >
            <LessonSteps
              stepKey={run.stepKey}
              isHeld={run.isHeld}
              place={index}
              onSkip={handleNext}
              coming={draw(index + 1)}
            >
              {draw(index)}
            </LessonSteps>
          </ScreenContent>
        </View>
      </View>
      {isCapturing && <Loading color={CommonColors.jade_green} style={styles.clear} />}
      <GlobalReport
        ref={sheet}
        feature="communicate_practice_excercise"
        screenName={exercise?.type}
        imageUri={imageUri}
      />
    </View>
  );
}

export default screen('PRACTICE_SCREEN', PracticeScreen);

/**
 * Made once, so the header gets the same element at each render. It can stand below the component
 * because it is read only while rendering, after the module has loaded.
 */
const FLAG = <Icon name="flag" size={ratioW(24)} color={CommonColors.gray4} />;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  // Clipped because the exercises slide in from beyond the edge.
  body: { flex: 1, ...clipped },
  clear: { backgroundColor: CommonColors.transparent },
});
