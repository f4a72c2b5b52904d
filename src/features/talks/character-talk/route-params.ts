import type { SCREEN_NAME } from '#/constants/route-names';
import type { Id } from '#/utils/id';

/** A free talk with a character of a world. */
export interface RiveAITalkingParams {
  data: {
    /** The topic of the talk. */
    id?: Id;
    /** The figures behind the talk, and of who talks. */
    rive_quibo_bg?: string;
    rive_quibo_char?: string;
  };
  /** The talk is over, and has closed. The verdict is the server's `choice_result`. */
  onNext?: (verdict: unknown) => void;
  /** The learner has left it before its end. */
  onBack?: () => void;
}

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.RIVE_AI_TALKING]: RiveAITalkingParams;
  }
}
