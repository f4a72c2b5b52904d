import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Loading } from '#/components/loaders/Loading';
import { TapShield } from '#/components/TapShield';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import {
  GlobalReport,
  type GlobalReportHandle,
} from '#/features/feedback/reports-and-surveys/GlobalReport';
import { useReportPicture } from '#/features/lessons/lesson-base/report-picture';
import { PhasesHeader } from '#/features/study/study-lessons/player/headers';
import { trackingScreen, trackPress } from '#/services/tracking';
import { useCollectedSaves } from '#/store/saves/collected-saves';
import { CommonColors } from '#/theme/colors';

import type { PracticePageProps } from '../page';
import { saveLessonDetailHistory } from '../requests';
import { PracticeTellingStories } from './PracticeTellingStories';
import { QuestionComponent } from './QuestionComponent';
import type { StoryData } from './records';
import { SummaryComponent } from './SummaryComponent';

const { DELI_PRACTICE_STORY_EXERCISE, DELI_PRACTICE_STORY_COMPLETE } = SCREEN_TRACKING;

/** The index of the page that introduces the story, before the first question. */
const CONTEXT = -1;

/** The learner answers the tutor's questions one by one, and gets a story made of the answers. */
export function DeliberatePracticeSummary({
  data,
  lesson_detail_id,
  turn_play,
  handleNext,
  handleClose,
}: PracticePageProps<StoryData>) {
  const { questions = [] } = data;
  const [place, setPlace] = useState(CONTEXT);
  const question = questions[place];
  const saves = useCollectedSaves(saveLessonDetailHistory);
  const sheet = useRef<GlobalReportHandle>(null);
  const { view, isCapturing, imageUri, handleReport } = useReportPicture(sheet, {
    isOptional: true,
  });
  useEffect(() => trackingScreen(DELI_PRACTICE_STORY_EXERCISE), []);

  function onNextQuestion(text: string) {
    setPlace(place + 1);
    saves.save(place, {
      lesson_detail_id,
      turn_play,
      data: { question: question?.question, text },
    });
  }

  function close() {
    handleClose();
    if (question) trackPress(DELI_PRACTICE_STORY_EXERCISE, 'exit2_practice_story_exercise');
    else trackPress(DELI_PRACTICE_STORY_COMPLETE, 'exit3_practice_story_exercise');
  }

  return (
    <>
      <View ref={view} collapsable={false} style={styles.page}>
        {place === CONTEXT ? (
          <PracticeTellingStories
            data={data}
            onNext={() => setPlace(0)}
            handleClose={handleClose}
            handleReport={handleReport}
          />
        ) : (
          <>
            <PhasesHeader
              phases={{
                elements: questions.map(({ header }) => ({ description: header, quantity: 1 })),
              }}
              cursor={place}
              onClose={close}
              onReport={handleReport}
            />
            {question ? (
              <QuestionComponent key={place} data={question} onNext={onNextQuestion} />
            ) : (
              <SummaryComponent
                lesson_detail_id={lesson_detail_id}
                finishSaves={saves.finish}
                onNext={handleNext}
              />
            )}
          </>
        )}
        <TapShield key={place} />
      </View>
      {isCapturing && <Loading color={CommonColors.jade_green} style={styles.clear} />}
      <GlobalReport
        ref={sheet}
        step={0}
        screenName="PRACTICE_SPEAKING_SENTENCE"
        feature="deliberate_practice"
        imageUri={imageUri}
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: CommonColors.white },
  clear: { backgroundColor: CommonColors.transparent },
});
