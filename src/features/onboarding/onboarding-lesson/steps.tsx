/*
 * Maps the type of a lesson step to the component that plays it. The first four entries are
 * adapters: they unwrap the step's record, so that a screen gets its content directly as `data`,
 * and they pass `onNext` on for the screen to continue the lesson. The other two components take
 * the step's props as they come. `satisfies` checks the map against `StepPlayers` without widening
 * the type of its keys.
 */
import type { StepPlayers, StudyStepProps } from '#/features/study/study-lessons/step';

import { ChunkingBreakScreen, type ChunkingBreak } from './showing/ChunkingBreakScreen';
import { IntroduceScreen, type RoadmapIntro } from './showing/IntroduceScreen';
import { RoadmapOutlineScreen, type RoadmapOutline } from './showing/RoadmapOutlineScreen';
import { StartOnboardScreen, type TopicIntro } from './showing/StartOnboardScreen';
import { AnswerStepV2 } from './spoken/AnswerStepV2';
import { OnboardAnswerScreen } from './spoken/OnboardAnswerScreen';

/** The components of the steps that are shown inside the lesson, by the type of the step. */
export default {
  // Unlike the other adapters, this one also passes on the flow flag and the step's id, which the
  // screen takes as `lessonDetailId`.
  TOPIC_INTRO: ({ data, isOnboardFlow, lesson_detail_id, onNext }: StudyStepProps<TopicIntro>) => (
    <StartOnboardScreen
      data={data.data}
      isOnboardFlow={isOnboardFlow}
      lessonDetailId={lesson_detail_id}
      onNext={onNext}
    />
  ),
  ROADMAP_INTRO: ({ data, onNext }: StudyStepProps<RoadmapIntro>) => (
    <IntroduceScreen data={data.data} onNext={onNext} />
  ),
  ROADMAP_OUTLINE: ({ data, onNext }: StudyStepProps<RoadmapOutline>) => (
    <RoadmapOutlineScreen data={data.data} onNext={onNext} />
  ),
  CHUNKING_BREAK: ({ data, onNext }: StudyStepProps<ChunkingBreak>) => (
    <ChunkingBreakScreen data={data.data} onNext={onNext} />
  ),
  ONBOARD_ANSWER: OnboardAnswerScreen,
  ONBOARD_ANSWER_V2: AnswerStepV2,
} satisfies StepPlayers;
