import { useEffect, useRef, useState, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { leaveScreen, ScreenContent } from '#/components/ScreenContent';
import { SCREEN_NAME } from '#/constants/route-names';
import { backToPlan, goOnWithPlan } from '#/features/course/learning-plans/hand-over';
import { isOfPlan, type OfPlan } from '#/features/course/learning-plans/of-plan';
import { useLessonContent } from '#/features/lessons/lesson-base/lesson-content';
import { useLessonRun } from '#/features/lessons/lesson-base/lesson-run';
import { lessonScreen } from '#/features/lessons/lesson-base/lesson-screen';
import { LessonSteps } from '#/features/lessons/lesson-base/LessonSteps';
import { endTrail } from '#/features/study/study-lessons/leaving';
import type { LessonData, StepRecord } from '#/features/study/study-lessons/records';
import { requestLessonDetail, requestSaveResult } from '#/features/study/study-lessons/requests';
import { useLeaveOnce } from '#/hooks/leave-once';
import { GlobalVariable } from '#/services/global-variable';
import { openLearnHome, type ParamsOf } from '#/services/navigation';
import { useCollectedSaves } from '#/store/saves/collected-saves';
import { CommonColors } from '#/theme/colors';

import { PracticeIntroScreen } from './intro/PracticeIntroScreen';
import { PracticeListeningScreen } from './listening/PracticeListeningScreen';
import type { PracticePageProps } from './page';
import { PracticeReflexScreen } from './reflex/PracticeReflexScreen';
import { DeliberatePracticeSummary } from './story/DeliberatePracticeSummary';
import { ImageViewerModal, type ImageViewerModalHandle } from './viewer/ImageViewerModal';

/** The page for each type of step. Steps of all other types are shown as introductions. */
const PAGES = {
  MIX_LISTEN: PracticeListeningScreen,
  PRACTICE_REFLEX: PracticeReflexScreen,
  PRACTICE_SPEAKING_SENTENCE: DeliberatePracticeSummary,
} as Partial<Record<string, ComponentType<PracticePageProps<object>>>>;

type Params = ParamsOf<typeof SCREEN_NAME.PRACTICE_STACK>;

/**
 * Loads a lesson of guided practice, and plays it. If the lesson has no steps, the error screen is shown.
 */
function PracticeStack({ data: { lesson_id }, ...plan }: Params) {
  useEffect(() => endTrail(), []);
  const { lesson, isLoading, isFailed, handleInitData } = useLessonContent(
    requestLessonDetail,
    { lesson_id },
    (record: LessonData) => (record.lesson_details?.length ? record : undefined),
  );
  return (
    <View style={styles.screen}>
      <ScreenContent
        isLoading={isLoading}
        isFailed={isFailed}
        onReload={handleInitData}
        onLeave={() => (isOfPlan(plan) ? backToPlan(plan) : leaveScreen())}
      >
        {lesson && <PracticePlayer lesson={lesson} plan={plan} />}
      </ScreenContent>
    </View>
  );
}

interface PlayerProps {
  lesson: LessonData;
  plan: OfPlan;
}

/** Shows a lesson's pages one after another, and saves each of them as done. */
function PracticePlayer({ lesson, plan }: PlayerProps) {
  const { lesson_id, lesson_turn_play, lesson_details: steps = [] } = lesson;
  const run = useLessonRun();
  const saves = useCollectedSaves(requestSaveResult);
  const [cursor, setCursor] = useState(0);
  const [ending, setEnding] = useState<'saving' | 'failed'>();
  const images = useRef<ImageViewerModalHandle>(null);
  const handleClose = useLeaveOnce(leaveScreen);
  const { type = '', lesson_detail_id, data = {} } = steps[cursor] as Partial<StepRecord>;
  const Page = PAGES[type] ?? PracticeIntroScreen;

  const handleSaveResult = () =>
    saves.save(lesson_detail_id, {
      lesson_detail_id,
      device_id: GlobalVariable.deviceId,
      lesson_turn_play,
      lesson_id,
    });

  function leave() {
    if (isOfPlan(plan)) void goOnWithPlan(plan, () => setEnding('failed'));
    else run.end(openLearnHome);
  }

  /**
   * Leaves the lesson once everything is saved, because the Learn home then asks the server what is done.
   */
  async function finish() {
    setEnding('saving');
    const goOn = () => run.whenFree(leave);
    const isWhole = await saves.finish(goOn);
    if (!run.isOn()) return;
    if (isWhole) goOn();
    else setEnding('failed');
  }

  const handleNext = (isUnsaved = true) =>
    void run.endStep(() => {
      if (isUnsaved) handleSaveResult();
      if (cursor + 1 < steps.length) setCursor(cursor + 1);
      else void finish();
    });

  if (run.isOver) return null;
  if (ending) {
    return <ScreenContent isLoading={ending === 'saving'} isFailed onReload={finish} />;
  }
  return (
    <>
      <LessonSteps stepKey={run.stepKey} isHeld={run.isHeld} place={cursor} onSkip={handleNext}>
        <Page
          data={data}
          lesson_detail_id={lesson_detail_id}
          turn_play={lesson_turn_play}
          handleNext={handleNext}
          handleSaveResult={handleSaveResult}
          handleClose={handleClose}
          handleShowImages={(shown) => images.current?.handleShow(shown)}
        />
      </LessonSteps>
      <ImageViewerModal ref={images} />
    </>
  );
}

export default lessonScreen(SCREEN_NAME.PRACTICE_STACK, PracticeStack, ['data']);

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: CommonColors.white } });
