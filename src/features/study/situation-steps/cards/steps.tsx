import type { StepPlayers } from '#/features/study/study-lessons/step';

import { BreakScreen } from './BreakScreen';
import { InstructionFinishV2 } from './InstructionFinishV2';
import { Introduction } from './Introduction';
import { VideoOnBoardingScreen } from './VideoOnBoardingScreen';

export default {
  OUTLINE_PRACTICE_SPEAK: Introduction,
  WATCH_VIDEO: VideoOnBoardingScreen,
  BREAK: BreakScreen,
  INSTRUCTION_FINISH_V2: InstructionFinishV2,
} satisfies StepPlayers;
