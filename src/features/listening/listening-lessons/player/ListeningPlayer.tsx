/*
 * Runs a listening lesson from its request to its end. `useLessonContent` loads and shapes the
 * reply into steps and ids, `index` picks the current step, and `LessonFrame` shows it with the
 * next one as `coming`. A step reports its score through `onScore`, which is saved at once, and
 * its end through `onNext`, which moves on or hands the longest streak to `useFinish`. From then
 * on, `finish.state` decides whether the frame shows the step, loading or a failure.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { Loading } from '#/components/loaders/Loading';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { STEP_LISTEN } from '#/constants/listening-codes';
import { isDebugBuild } from '#/constants/settings';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { REPORT_FEATURE } from '#/constants/tracking';
import { useLessonContent } from '#/features/lessons/lesson-base/lesson-content';
import { useLessonRun } from '#/features/lessons/lesson-base/lesson-run';
import { LessonFrame } from '#/features/lessons/lesson-base/LessonFrame';
import { useLongestRun } from '#/features/lessons/lesson-base/longest-run';
import { goBack } from '#/services/navigation';
import { trackingScreen } from '#/services/tracking';
import { useCollectedSaves } from '#/store/saves/collected-saves';

import type { ListeningLesson, ListenStepType } from '../records';
import { onSaveResultLearnListen } from '../requests';
import type { ListeningParams } from '../route-params';
import { requestLesson, shapeLesson } from './lesson-request';
import { ListeningPauseModal } from './ListeningPauseModal';
import { ListenStep, loadStepsAhead } from './ListenStep';
import type { PlayableStep } from './playable-steps';
import { useFinish } from './use-finish';

/**
 * Whether a step counts for the streak of steps that are right at the first try. `NGHE_HIEU_1` doesn't, and
 * neither do steps about a film.
 */
const isCounted = (type: ListenStepType) => type in STEP_LISTEN && type !== STEP_LISTEN.NGHE_HIEU_1;

/** The length of the progress line until the lesson has loaded. */
const EXPECTED_STEPS = 5;

/** Plays a listening lesson step by step, then sends its end to the server. */
export function ListeningPlayer(params: ListeningParams) {
  const run = useLessonRun();
  const { lesson, isLoading, isFailed, handleInitData } = useLessonContent(
    requestLesson,
    params,
    (reply: ListeningLesson) => shapeLesson(reply, params),
  );
  const [index, setIndex] = useState(0);
  const { totalCorrect, noteRun } = useLongestRun();
  const saves = useCollectedSaves(onSaveResultLearnListen);
  // The ids are empty until the lesson has loaded. That is early enough, because `handleNext` ends
  // nothing without steps.
  const finish = useFinish(run, params, lesson?.ids ?? {});
  const steps = lesson?.steps;
  // Undefined until the lesson has loaded, in which case `stepOf` renders nothing.
  const step = steps?.[index];

  useEffect(() => trackingScreen(SCREEN_TRACKING.LISTEN_DETAIL), []);
  useEffect(() => {
    if (steps) loadStepsAhead(steps);
  }, [steps]);

  // Takes the step from the caller rather than from `index`, so a score is stored under the step
  // that produced it.
  const save = (ended: PlayableStep, score: number) =>
    saves.save(ended.id, {
      score,
      turn_play: lesson?.ids.turnPlay,
      course_lesson_detail_id: ended.id,
      type_learn: ended.type_learn,
      course_stage_lesson_id: lesson?.ids.lessonId,
    });

  // Also runs when a step is skipped. With two steps, index 0 leads to index 1, and at index 1
  // there is no `steps[2]`, so the lesson ends.
  function handleNext() {
    if (!steps) return;
    // Called at the end of each step, though its result is used just after the last one.
    const longestRun = noteRun();
    // The next index is fixed by this render, so running the callback twice still moves on by one
    // step.
    if (steps[index + 1]) run.endStep(() => setIndex(index + 1));
    else finish.end(longestRun);
  }

  /**
   * Whether a loading overlay covers the last step while the end of the lesson is being sent. `SUMMARY_2`
   * shows this in its own sheet.
   */
  const isCovered = finish.state === 'pending' && step?.type_learn !== STEP_LISTEN.SUMMARY_2;

  // Renders both the current and the coming step. Each gets callbacks and `isLast` for the step
  // that is shown, not for the one at `index`. A step that doesn't count gets no `totalCorrect`,
  // so it has nothing to add to the streak.
  const stepOf = (shown?: PlayableStep) =>
    shown && (
      <>
        <ListenStep
          data={shown.data}
          type_learn={shown.type_learn}
          onScore={(score) => save(shown, score)}
          onNext={handleNext}
          isLast={shown === steps?.at(-1)}
          totalCorrect={isCounted(shown.type_learn) ? totalCorrect : undefined}
          isLoadingResultFinish={finish.state === 'pending'}
        />
        {isCovered && <Loading />}
      </>
    );

  // The frame has one reload button for two failures. Once the end of the lesson has been started,
  // `finish.state` is set and the button sends the end again. Before that, it requests the lesson
  // again.
  return (
    <>
      <LessonFrame
        run={run}
        progress={{ place: index + 1, length: steps?.length ?? EXPECTED_STEPS }}
        isLoading={isLoading || finish.state === 'sending again'}
        isFailed={isFailed || finish.state === 'failed'}
        onReload={finish.state ? finish.sendAgain : handleInitData}
        onSkip={handleNext}
        onStop={() => run.end(goBack)}
        AskToStop={ListeningPauseModal}
        isAskingOnBack
        report={{
          feature: REPORT_FEATURE.gym_nghe_hieu,
          screenName: step?.type_learn ?? '',
          step: index,
          customAddonText: step?.data,
        }}
        coming={stepOf(steps?.[index + 1])}
      >
        {stepOf(step)}
      </LessonFrame>
      {isDebugBuild && (
        <Pressable label="Bỏ qua bước này" style={styles.skip} onPress={handleNext}>
          <Text>Next</Text>
        </Pressable>
      )}
    </>
  );
}

const styles = StyleSheet.create({ skip: { position: 'absolute', right: 10, bottom: 100 } });
