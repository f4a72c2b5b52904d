import type { SCREEN_NAME } from '#/constants/route-names';
import type { Id } from '#/utils/id';

/** Parameters of a talk with a character of a role-play world. */
interface RiveAITalkingParams {
  data: {
    /** The id of the talk's topic. */
    id?: Id;
    /** The addresses of two animated figures: the background, and the character who talks. */
    rive_quibo_bg?: string;
    rive_quibo_char?: string;
  };
  /**
   * Called when the talk has ended and its screen has closed. `verdict` is the server's `choice_result`: the
   * index of the choice with which the dialogue continues. It is 0 if a learner who can't be heard has
   * skipped the talk.
   */
  onNext?: (verdict: unknown) => void;
  /** Called when the learner has closed the talk with its close button, before there was a verdict. */
  onBack?: () => void;
}

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.RIVE_AI_TALKING]: RiveAITalkingParams;
  }
}
