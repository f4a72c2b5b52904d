import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { GlobalHeader } from '#/components/headers/GlobalHeader';
import { Loading } from '#/components/loaders/Loading';
import { ScreenContent } from '#/components/ScreenContent';
import { ReadyFaces } from '#/components/steps/reactions';
import { SCREEN_NAME } from '#/constants/route-names';
import { savePopup } from '#/features/course/learn-feed/save-popup';
import {
  GlobalReport,
  type GlobalReportHandle,
} from '#/features/feedback/reports-and-surveys/GlobalReport';
import {
  ModalServey,
  type ModalServeyHandle,
} from '#/features/feedback/reports-and-surveys/ModalServey';
import { useLessonRun } from '#/features/lessons/lesson-base/lesson-run';
import { lessonScreen } from '#/features/lessons/lesson-base/lesson-screen';
import { LessonSteps } from '#/features/lessons/lesson-base/LessonSteps';
import { useReportPicture } from '#/features/lessons/lesson-base/report-picture';
import { useStopLesson } from '#/features/lessons/lesson-base/stop-lesson';
import type { IpaLessonDetail } from '#/features/sounds/pronunciation/newer-course';
import { useBlockBack } from '#/hooks/back-press';
import { loadAhead } from '#/hooks/loaded-component';
import { clipped } from '#/platform/drawing/clipped';
import { goBack, replace } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { playableItems } from './items';
import { ItemStep } from './ItemStep';

const loadResult = () => import('../result/ResultIpaScreen');

/**
 * Plays the items of a lesson of the newer pronunciation course, one after another. The phone's Back button
 * does nothing here: the learner leaves the lesson through its own buttons.
 */
function IpaStack({ data = {} }: { data?: IpaLessonDetail }) {
  const run = useLessonRun();
  const stopLesson = useStopLesson(run);
  const [indexNow, setIndexNow] = useState(0);
  const items = playableItems(data);
  const item = items[indexNow];

  const report = useRef<GlobalReportHandle>(null);
  const { view, isCapturing, imageUri, handleReport } = useReportPicture(report);
  const survey = useRef<ModalServeyHandle>(null);
  const hasAsked = useRef(false);
  useBlockBack();
  // Loads the code of the result screen in advance, so that the lesson can end without a connection.
  useEffect(() => loadAhead(loadResult), []);

  const handleNext = () =>
    run.endStep(() => {
      if (indexNow + 1 < items.length) {
        setIndexNow(indexNow + 1);
        return;
      }
      const { turn_play, lesson_id } = data;
      run.end(() => replace(SCREEN_NAME.RESULT_IPA_SCREEN, { data: { turn_play, lesson_id } }));
    });

  function handleBack() {
    const { drop_survey } = data;
    if (hasAsked.current || !drop_survey) {
      run.end(goBack);
      return;
    }
    hasAsked.current = true;
    run.hold();
    survey.current?.collapse();
    if (drop_survey.type) savePopup(drop_survey.type).catch(() => {});
  }

  if (!item) return <ScreenContent isEmpty />;
  const isVideo = !['IPA_PAIR', 'IPA_SELECT', 'IPA_PRONUNCIATION'].includes(item.type ?? '');
  return (
    <View style={styles.fill}>
      <ReadyFaces />
      <View ref={view} collapsable={false} style={styles.lesson}>
        {!isVideo && (
          <GlobalHeader
            iconLeft={BACK}
            labelLeft="Dừng học"
            onPressLeft={handleBack}
            iconRight={FLAG}
            labelRight="Báo lỗi"
            onPressRight={handleReport}
            isShowLine
          />
        )}
        <View style={styles.body}>
          {!run.isOver && (
            <LessonSteps
              stepKey={run.stepKey}
              isHeld={run.isHeld}
              place={indexNow + 1}
              onSkip={handleNext}
            >
              <ItemStep {...{ item, data, indexNow, handleNext, handleReport, handleBack }} />
            </LessonSteps>
          )}
        </View>
      </View>
      {isCapturing && <Loading color={CommonColors.purple} style={styles.clear} />}
      {!run.isOver && (
        <GlobalReport
          ref={report}
          imageUri={imageUri}
          step={indexNow}
          screenName={item.type}
          feature="ipa_course_extend"
          customAddonText={{ data: item }}
        />
      )}
      <ModalServey
        ref={survey}
        screenName={data.drop_survey?.screen}
        feature={data.drop_survey?.feature}
        onStay={run.resume}
        handleCloseModal={() => stopLesson()}
      />
    </View>
  );
}

export default lessonScreen(SCREEN_NAME.IPA_STACK, IpaStack);

const BACK = <Icon name="arrow-left" size={ratioW(24)} />;
const FLAG = <Icon name="flag" size={ratioW(24)} color={CommonColors.gray4} />;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  lesson: { flex: 1, backgroundColor: CommonColors.white },
  // Keeps a browser from scrolling the page to content that slides in from outside.
  body: { flex: 1, ...clipped },
  clear: { backgroundColor: CommonColors.transparent },
});
