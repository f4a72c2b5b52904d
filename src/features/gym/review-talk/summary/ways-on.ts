import { leaveScreen } from '#/components/ScreenContent';
import { SCREEN_NAME } from '#/constants/route-names';
import { replace } from '#/services/navigation';
import { trackPress } from '#/services/tracking';

import type { PracticeSummary, SummaryButtonType } from '../requests';
import type { SummaryPracticeGptParams } from '../route-params';

export const SCREEN = 'com_review_speaking_lesson';

export interface WayOn {
  text?: string;
  /** Whether the button gets a less prominent style. */
  isSecond: boolean;
  go: () => void;
}

type Way = Omit<WayOn, 'text'>;

/** Opens the screen where the next review starts. No topic is passed, so the server picks one. */
const chooseTopic = () => replace(SCREEN_NAME.CHOOSE_OPTIONS_PRACTICE_SCREEN);

/**
 * The buttons for what the server suggests after a talk. Types that this version of the app doesn't know are
 * left out.
 */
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
