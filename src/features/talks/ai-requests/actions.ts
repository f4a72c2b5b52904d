/*
 * Declares the requests that a screen can make of the tutor: conversations, hints, corrections,
 * summaries, the level test and role-plays. Each action ties the type of what is sent to the type
 * of what comes back, and the saga of this feature maps it to an endpoint. Nearly all are built by
 * aiRequest, so the screen receives the whole reply and has to look at its status before it uses
 * the data.
 */
import type { ApiResponse } from '#/services/http/types';
import { requestAction } from '#/store/requests';
import type { Id } from '#/utils/id';

import type {
  BotAnswer,
  ChatAudioResult,
  ChatHint,
  ConversationOpening,
  ConversationSummary,
  GrammarCorrection,
  OwnSituationOpening,
  QuiboWorldTopics,
  RolePlayAnswer,
  RolePlayMessage,
  RolePlayWorld,
  ScoringMechanism,
  SentencePattern,
} from './records';
import type { SituationRequest, SituationSearchPage, SituationSurvey } from './situations';

/**
 * The whole reply: its `status` is the screen's to judge, for 201 and 429 are answers too. Its
 * `data` may be missing.
 */
export type AIReply<Data> = ApiResponse<Data | undefined>;

/**
 * Where Reply is left out, the data is unknown and has to be narrowed before use, as with
 * getStatusTask. The string identifies the action, so no two requests may share one.
 */
export const aiRequest = <Data, Reply = unknown>(type: string) =>
  requestAction<Data, AIReply<Reply>>(type);

/** Names a message, or a group of them, by the id that an earlier reply gave. */
export interface OfMessage {
  message_id?: Id;
}

/**
 * Serves both requestGrammar and requestGrammarPractice, which send the same fields to different
 * paths.
 */
export interface GrammarRequest extends OfMessage {
  ai_lumora_topic_id?: Id | null;
  conversation_id?: Id;
}

/**
 * For situations that a learner has made. The topic goes as topic_id here, not as
 * ai_lumora_topic_id, and the endpoint has its own function for that reason.
 */
export interface UserGrammarRequest extends OfMessage {
  topic_id?: Id | null;
  is_default_topic?: boolean;
  conversation_id?: Id;
}

export interface SummaryRequest {
  conversation_id?: Id;
  ai_lumora_topic_id?: Id | null;
  topic_id?: Id | null;
  is_active_ending?: boolean;
  /**
   * Chooses the path: true asks the personalised summary, false or a missing value the ordinary
   * one. A caller that leaves it out for a situation of the learner's own asks the wrong family of
   * conversations.
   */
  fromCreateSituation?: boolean;
  is_default_topic?: boolean;
  onboard_lesson_id?: Id;
}

export interface SituationSearch {
  group_id?: Id;
  /**
   * An empty keyword is sent as undefined, the same as none.
   */
  keyword?: string;
  page?: number;
}

export interface SuggestionTopic {
  topic_id: Id;
  is_show_popup?: boolean;
  popup_name?: string;
  elements?: { title?: string; description?: string; icon?: string }[];
}

export interface SuggestionReply {
  topics?: SuggestionTopic[];
  input?: { title?: string; element?: { place_holder?: string }[] };
  popup?: SituationSurvey;
}

// A conversation, from its opening to its summary.

export const requestDetailTopicFreeTalk = aiRequest<{ id?: Id }, ConversationOpening>(
  'REQUEST_DETAIL_TOPIC',
);
/** `id` is the conversation that the new one continues. */
export const requestDetailTopicExtendFreeTalk = aiRequest<
  { id?: Id; extend_paragraph_topic_id?: Id },
  ConversationOpening
>('REQUEST_DETAIL_TOPIC_EXTEND');
/**
 * Opens a conversation on a situation of the learner's own. Its reply extends the usual opening,
 * so code that handles ConversationOpening can take it too.
 */
export const createConversation = aiRequest<SituationRequest, OwnSituationOpening>(
  'CREATE_SITUATION_CONVERSTATION',
);

/** A turn's recording; `conversationMessageForm` makes the form. */
export const sendChatAudio = aiRequest<FormData, ChatAudioResult>('SEND_CHAT_AUDIO');
/**
 * The User variants go to the personalised paths. A conversation has to stay with one family from
 * its opening on, since the two are served under different addresses.
 */
export const sendChatAudioUser = aiRequest<FormData, ChatAudioResult>('SEND_CHAT_AUDIO_USER');
/**
 * The message_id is the group_bot_message_id that the reply to the recording gave. Overlapping
 * turns are each answered, so a screen may get two answers close together.
 */
export const sendChatFreeTalk = aiRequest<OfMessage, BotAnswer>('SEND_CHAT_FREE_TALK');
export const sendChatUserFreeTalk = aiRequest<OfMessage, BotAnswer>('SEND_CHAT_USER_FREE_TALK');

/**
 * The three hint requests take the same fields and differ in their path. A newer request of one
 * type doesn't displace a request of another.
 */
export const sendChatSuggest = aiRequest<OfMessage, ChatHint>('SEND_CHAT_SUGGEST');
export const sendChatSuggestGrammar = aiRequest<OfMessage, ChatHint>('SEND_CHAT_SUGGEST_GRAMMAR');
export const sendUserChatSuggest = aiRequest<OfMessage, ChatHint>('SEND_USER_CHAT_SUGGEST');

export const requestGrammar = aiRequest<GrammarRequest, GrammarCorrection>('GET_GRAMMAR');
export const requestGrammarPractice = aiRequest<GrammarRequest, GrammarCorrection>(
  'GET_GRAMMAR_PRACTICE',
);
export const requestGrammarUser = aiRequest<UserGrammarRequest, GrammarCorrection>(
  'GET_GRAMMAR_USER',
);

export const conversationSummary = aiRequest<SummaryRequest, ConversationSummary>(
  'CONVERSATION_SUMMARY',
);
/**
 * With isTest the mechanism of the level test is fetched, otherwise that of a conversation.
 */
export const getMechanism = aiRequest<{ isTest?: boolean }, ScoringMechanism>('GET_MECHANISM');
export const getStatusTask = aiRequest<object>('GET_STATUS_TASK');

// What leads to one.

export const getSentencePattern = aiRequest<{ topic_id: Id }, SentencePattern>(
  'GET_SENTENCE_PATTERN',
);
export const getSuggestionTopics = aiRequest<object, SuggestionReply>('GET_SUGGESTION_TOPICS');
/**
 * Waits for a pause before it is sent, so it can be dispatched while the learner is typing.
 */
export const requestGetListSearchQuibo = aiRequest<SituationSearch, SituationSearchPage>(
  'GET_LIST_SEARCH_QUIBO',
);

// The spoken level test.

export const getHistoryTest = aiRequest<{ summary_id?: Id }, Record<string, unknown>>(
  'GET_HISTORY_TEST',
);
/**
 * Both of the test's results are typed as plain records, so each field read from them is unknown
 * until it is checked.
 */
export const getSummaryTest = aiRequest<
  { conversation_id?: Id; level_test_id?: Id },
  Record<string, unknown>
>('GET_SUMMARY_TEST');

// Role-plays, and the world of them.

export const createRolePlay = aiRequest<
  { lesson_detail_id?: Id; turn_play?: number },
  { conversation_id?: Id; messages?: RolePlayMessage[] }
>('CREATE_ROLE_PLAY');
export const requestAudioRolePlay = aiRequest<FormData, ChatAudioResult>('REQUEST_AUDIO_ROLE_PLAY');
/**
 * The reply says through is_correct and is_finish_message how the turn went and whether the
 * role-play is over.
 */
export const getBotResponse = aiRequest<OfMessage, RolePlayAnswer>('GET_BOT_RESPONSE');
/** Answered with the world itself. */
export const getRolePlayAction = requestAction<{ topic_id: Id }, RolePlayWorld>(
  'GET_ROLE_PLAY_ACTION',
);
export const getQuiboWorldAction = aiRequest<object, QuiboWorldTopics>('GET_QUIBO_WORLD_ACTION');
/**
 * Sends the topic_id alone, to the path that marks a role-play as complete.
 */
export const saveQuiboWorldAction = aiRequest<{ topic_id: Id }>('SAVE_QUIBO_WORLD_ACTION');
