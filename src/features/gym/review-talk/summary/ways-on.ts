import { leaveScreen } from '#/components/ScreenContent';
import { SCREEN_NAME } from '#/constants/route-names';
import { replace } from '#/services/navigation';
import { trackPress } from '#/services/tracking';

import type { PracticeSummary, SummaryButtonType } from '../requests';
import type { SummaryPracticeGptParams } from '../route-params';

export const SCREEN = 'com_review_speaking_lesson';

export interface WayOn {
  text?: string;
  /** Beside the way that the learner had better take. */
  isSecond: boolean;
  go: () => void;
}

type Way = Omit<WayOn, 'text'>;

/** Without a topic, the server names the one that is due. */
const chooseTopic = () => replace(SCREEN_NAME.CHOOSE_OPTIONS_PRACTICE_SCREEN);

/** What the server proposes after a talk. Of other types this app knows nothing. */
export function waysOn(
  buttons: PracticeSummary['buttons'] = [],
  { data, topic_id }: SummaryPracticeGptParams,
): WayOn[] {
  const ways: Record<SummaryButtonType, Way> = {
    NEXT_TOPIC: { isSecond: false, go: chooseTopic },
    CURRENT_TOPIC: { isSecond: true, go: chooseTopic },
    CONVERSATION_FLOW: {
      isSecond: false,
      go: () => replace(SCREEN_NAME.PRACTICE_GPT_TAB, { data: { ...data, topic_id } }),
    },
    EXERCISE_FLOW: {
      isSecond: true,
      go() {
        trackPress(SCREEN, 'start_word_review');
        replace(SCREEN_NAME.PRACTICE_SCREEN, { data: { topic_id } });
      },
    },
    END_FLOW: { isSecond: false, go: leaveScreen },
  };
  return buttons.flatMap(({ type, button_text: text = 'Tiếp tục' }) => {
    const way = ways[type as SummaryButtonType] as Way | undefined;
    return way ? { ...way, text } : [];
  });
}
