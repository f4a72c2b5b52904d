import type { SCREEN_NAME } from '#/constants/route-names';
import type { Id } from '#/utils/id';

/** What the opener knows, handed on to the talk that reviews the topic. */
interface PracticeOrigin {
  /** Without it, the server names the topic. */
  topicId?: Id;
  background?: string;
  avatar?: string;
  dataPractice?: object;
}

interface PracticeGptParams extends PracticeOrigin {
  topic_id?: Id;
}

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.CHOOSE_OPTIONS_PRACTICE_SCREEN]: { data?: PracticeOrigin } | undefined;
    [SCREEN_NAME.LIST_PRACTICE_SCREEN]: { isNewFlow?: boolean } | undefined;
    [SCREEN_NAME.PRACTICE_SCREEN]: {
      data: { topic_id?: Id; dataPracticeGpt?: PracticeGptParams };
    };
    [SCREEN_NAME.USER_PRACTICE_ADD_EXP_SCREEN]: {
      topicId?: Id;
      turnPlay?: number;
      dataPracticeGpt?: PracticeGptParams;
    };
    [SCREEN_NAME.PRACTICE_GPT_TAB]: { data?: PracticeGptParams };
  }
}
