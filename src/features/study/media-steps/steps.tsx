import type { StepPlayers, StudyStepProps } from '#/features/study/study-lessons/step';

import type { Introduction, Recap } from './narrated/scripts';
import { TabInstructionFinish } from './narrated/TabInstructionFinish';
import { TabIntructionIntroduce } from './narrated/TabIntructionIntroduce';
import { SurveyTab, type Survey } from './survey/SurveyTab';
import type { InteractiveVideo } from './video/film';
import { VideoInterative } from './video/VideoInterative';

export default {
  INTERACTIVE_VIDEO: (step: StudyStepProps<InteractiveVideo>) => (
    <VideoInterative
      data={step.data}
      lesson_id={step.lesson_id}
      isLastLesson={step.isLastLesson}
      toNextModule={step.onNext}
      handleCloseWithChat={step.handleCloseWithChat}
    />
  ),
  SURVEY: (step: StudyStepProps<Survey>) => (
    <SurveyTab
      data={step.data}
      lesson_id={step.lesson_id}
      lesson_detail_id={step.lesson_detail_id}
      turnPlay={step.turnPlay}
      toNextModule={step.onNext}
    />
  ),
  INSTRUCTION_INTRODUCE: ({ data, onNext }: StudyStepProps<Introduction>) => (
    <TabIntructionIntroduce data={data} handleNextIndex={onNext} />
  ),
  INSTRUCTION_FINISH: ({ data, onNext }: StudyStepProps<Recap>) => (
    <TabInstructionFinish data={data} handleNextIndex={onNext} />
  ),
} satisfies StepPlayers;
