import { shallowEqual } from 'react-redux';

/** One message of a chat with the AI. */
interface ChatRow {
  title?: string;
  isUser?: boolean;
  user_audio?: string;
}

/** What a report is about. */
export interface ReportSubject {
  screenName?: string;
  feature?: string;
  /** The learner's place in the lesson. Another step has other problems to choose from. */
  step?: unknown;
  /** The messages of an AI chat, newest first. */
  dataChat?: readonly ChatRow[];
  conversationId?: number | string;
  /** Sent with the report, as JSON. */
  customAddonText?: unknown;
}

/** The features that load the list of problems again each time the learner opens the report. */
const CHANGING_FEATURES = [
  'giao_tiep',
  'new_chunking',
  'communicate_practice_excercise',
  'deliberate_practice',
];

const CHAT_SCREENS = ['HOI_THOAI', 'MAN_CAI_THIEN'];

export const isSameStep = (before: ReportSubject, now: ReportSubject) =>
  before.feature === now.feature &&
  before.screenName === now.screenName &&
  shallowEqual(before.step, now.step);

/** Whether the list of problems that was loaded for one report can be used again for the next. */
export const hasSameOptions = (before: ReportSubject, now: ReportSubject) =>
  isSameStep(before, now) && !CHANGING_FEATURES.includes(now.feature ?? '');

/**
 * Returns the data that is sent with a report: what the screen itself has passed, or otherwise the last
 * turns of an AI chat.
 */
export function addonOf(subject: ReportSubject) {
  const { customAddonText, screenName = '', dataChat = [], conversationId } = subject;
  if (customAddonText) return customAddonText;
  if (!CHAT_SCREENS.includes(screenName)) return undefined;

  const [newest, previous] = dataChat.filter((row) => !row.isUser);
  const spoken = dataChat.find((row) => row.isUser);
  return {
    previous_tts_en: previous?.title ?? '',
    previous_asr: spoken?.title ?? '',
    previous_audio: spoken?.user_audio,
    current_tts_en: newest?.title ?? '',
    conversation_id: conversationId,
  };
}
