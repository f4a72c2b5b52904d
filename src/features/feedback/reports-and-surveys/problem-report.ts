import { shallowEqual } from 'react-redux';

/** One message of a chat with the AI. */
export interface ChatRow {
  title?: string;
  isUser?: boolean;
  user_audio?: string;
}

/** What a report is about. */
export interface ReportSubject {
  screenName?: string;
  feature?: string;
  /** Where the learner is in the lesson; another step has other problems to pick from. */
  step?: unknown;
  /** The messages of an AI chat, newest first. */
  dataChat?: readonly ChatRow[];
  conversationId?: number | string;
  /** Goes along with the report, as JSON. */
  customAddonText?: unknown;
}

/** Features whose options are asked for at every opening. */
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

/** Whether the options that were loaded for one report serve the next one too. */
export const hasSameOptions = (before: ReportSubject, now: ReportSubject) =>
  isSameStep(before, now) && !CHANGING_FEATURES.includes(now.feature ?? '');

/** What goes along with a report: the screen's own add-on, or else a chat's last turns. */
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
