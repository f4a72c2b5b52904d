/*
 * Turns the requests about tutor conversations into HTTP calls. Small builders fix a path first
 * and return a function that takes the data, and the calls that rename, pick or escape fields are
 * written out. Many calls add the device id, which is read from GlobalVariable at the moment of
 * the call. The saga of this feature wraps these functions, while the role-play envelope is passed
 * on unopened.
 */
import { guestDevice } from '#/services/device-facts';
import { GlobalVariable } from '#/services/global-variable';
import { api, type Params } from '#/services/http/client';
import type { Id } from '#/utils/id';
import { encodeSpecialCharacter } from '#/utils/texts';

import type {
  GrammarRequest,
  SituationSearch,
  SummaryRequest,
  UserGrammarRequest,
} from './actions';

/**
 * Paths are relative to the address that the client adds. Those under ai_conversation and
 * gpt_personalization are parallel families, for given topics and for the learner's own
 * situations, so a path has to be changed in the right one.
 */
const endPoints = {
  DETAIL_TOPIC: 'ai_conversation',
  SEND_CHAT_FREE_TALK: 'ai_conversation/chat',
  GET_LIST_SEARCH_QUIBO: 'ai_conversation/topics/search',
  SEND_CHAT_USER_FREE_TALK: 'gpt_personalization/conversation/chat',
  SEND_CHAT_SUGGEST: 'ai_conversation/chat/suggest',
  SEND_CHAT_SUGGEST_GRAMMAR: 'communicate/practice_structure/chat/suggest',
  SEND_USER_CHAT_SUGGEST: 'gpt_personalization/conversation/suggest',
  CONVERSATION_SUMMARY: 'ai_conversation/summary',
  USER_CONVERSATION_SUMMARY: 'gpt_personalization/summary',
  MECHANISM: 'ai_conversation/summary/mechanism',
  STATUS_TASK: 'ai_conversation/topic_task_status',
  SEND_CHAT_AUDIO: 'ai_conversation/chat_audio',
  SEND_CHAT_AUDIO_USER: 'gpt_personalization/conversation/chat_audio',
  SENTENCE_PATTERN: 'ai_conversation/sentence_sample',
  GRAMMAR: 'ai_conversation/grammar',
  GRAMMAR_USER: 'gpt_personalization/grammar',
  GRAMMAR_PRACTICE: 'communicate/practice_structure/grammar',
  HISTORY: 'level_test/test_history',
  HISTORY_DETAIL: 'level_test/test_history_result',
  TEST_SUMMARY: 'level_test/summary',
  TEST_MECHANISM: 'level_test/summary/mechanism',
  SAVE_POPUP: 'ai_conversation/save_action',
  EXTEND_PARAGRAPH_CONVERSATION: 'ai_conversation/extend_paragraph_conversation',
  CREATE_CONVERSTATION: 'gpt_personalization/conversation',
  SUGGESTION_TOPIC: 'gpt_personalization/suggest_topics',
  INIT_ROLE_PLAY: 'ai_feature/role_play/conversation',
  SAVE_AUDIO_ROLE_PLAY: 'ai_feature/role_play/chat_audio',
  GET_BOT_RESPONSIVE: 'ai_feature/role_play/chat',
  ROLE_PLAY_DATA: 'ai_conversation/role_play_data',
  GET_FINISH_TASK_ROLE_PLAY: 'ai_conversation/role_play_summary',
  QUIBO_WORLD_TOPICS: 'ai_conversation/quibo_world_topics',
  ROLE_PLAY_COMPLETE: 'ai_conversation/role_play_complete',
} as const;

/**
 * Sent with both kinds of opening, a new conversation and one that continues another.
 */
const CONVERSATION_TYPE = 'AI_LUMORA';

/**
 * A function and not a constant, so that each call reads the current id. A constant would keep
 * whatever was there when the module was loaded.
 */
const device = () => ({ device_id: GlobalVariable.deviceId });

/**
 * Called in two steps: get(path) gives the function that the saga later calls with the data. The
 * data goes out unchanged, without a device id; getWithDevice is for paths that need one.
 */
const get =
  <Data extends Params, Reply = unknown>(path: string) =>
  (data: Data) =>
    api.get<Reply>(path, data);

/**
 * Takes a FormData as well as a plain object and adds nothing to either. The recordings rely on
 * this, since a form can't be spread into an object.
 */
const post =
  <Data extends Params>(path: string) =>
  (data: Data) =>
    api.post(path, data);

/** A guest's device goes last: no caller can name another one. */
const getWithDevice =
  <Data extends Params, Reply = unknown>(path: string) =>
  (data: Data) =>
    api.get<Reply>(path, { ...data, ...device() });

/**
 * Names its three fields one by one, so anything else on the request object stays behind. The
 * grammar of the learner's own situations needs other fields and doesn't use this builder.
 */
const correct =
  (path: string) =>
  ({ ai_lumora_topic_id, message_id, conversation_id }: GrammarRequest) =>
    api.post(path, { ai_lumora_topic_id, message_id, conversation_id, ...device() });

/** The open path takes the fields as a body. */
const summarise = (path: string) => (data: SummaryRequest) =>
  GlobalVariable.accessToken ? api.get(path, data) : api.post(path, data);

/** The envelope of a world, scrambled or not. */
interface WorldEnvelope {
  /**
   * When true, openWorld has the whole envelope decoded by checkErrorCode. Otherwise data is taken
   * as the world itself.
   */
  is_encrypted?: boolean;
  data?: unknown;
}

/** Every conversation with the tutor. The path follows the token by itself. */
export const freeTalkEndPoints = {
  // The id is a topic here. A call with id 12 posts ai_lumora_topic_id 12, the conversation type
  // and the device id.
  requestDetailTopic: ({ id }: { id?: Id }) =>
    api.post(endPoints.DETAIL_TOPIC, {
      ai_lumora_topic_id: id,
      conversation_type: CONVERSATION_TYPE,
      ...device(),
    }),
  // The id is a conversation here, not a topic, and goes out as quibo_conversation_id. The
  // paragraph to go on with keeps its own name.
  requestDetailExtend: (data: { id?: Id; extend_paragraph_topic_id?: Id }) =>
    api.post(endPoints.EXTEND_PARAGRAPH_CONVERSATION, {
      quibo_conversation_id: data.id,
      conversation_type: CONVERSATION_TYPE,
      ...device(),
      extend_paragraph_topic_id: data.extend_paragraph_topic_id,
    }),
  createConversation: post(endPoints.CREATE_CONVERSTATION),

  sendChatAudio: post<FormData>(endPoints.SEND_CHAT_AUDIO),
  sendChatAudioUser: post<FormData>(endPoints.SEND_CHAT_AUDIO_USER),
  sendChatFreeTalk: get(endPoints.SEND_CHAT_FREE_TALK),
  sendChatUserFreeTalk: get(endPoints.SEND_CHAT_USER_FREE_TALK),
  sendChatSuggest: get(endPoints.SEND_CHAT_SUGGEST),
  sendChatSuggestGrammar: get(endPoints.SEND_CHAT_SUGGEST_GRAMMAR),
  sendUserChatSuggest: get(endPoints.SEND_USER_CHAT_SUGGEST),

  requestGrammar: correct(endPoints.GRAMMAR),
  requestGrammarPractice: correct(endPoints.GRAMMAR_PRACTICE),
  // Differs from correct in sending topic_id with is_default_topic, which tells the server what
  // kind of topic the id belongs to.
  requestGrammarUser: ({
    topic_id,
    message_id,
    is_default_topic,
    conversation_id,
  }: UserGrammarRequest) =>
    api.post(endPoints.GRAMMAR_USER, {
      topic_id,
      message_id,
      is_default_topic,
      conversation_id,
      ...device(),
    }),

  getConversationSummary: summarise(endPoints.CONVERSATION_SUMMARY),
  getUserConversationSummary: summarise(endPoints.USER_CONVERSATION_SUMMARY),
  // The flag picks the path and is also sent along as a parameter.
  getMechanism: (data: { isTest?: boolean }) =>
    api.get(data.isTest ? endPoints.TEST_MECHANISM : endPoints.MECHANISM, data),
  getStatusTask: post(endPoints.STATUS_TASK),

  getSentencePattern: (data: { topic_id: Id }) =>
    api.get(endPoints.SENTENCE_PATTERN, { ...device(), ...data }),
  getSuggestionTopic: get(endPoints.SUGGESTION_TOPIC),
  /** The server wants four signs escaped before the address is written. */
  getListSearch: ({ keyword, ...data }: SituationSearch) =>
    api.get(endPoints.GET_LIST_SEARCH_QUIBO, {
      ...data,
      keyword: keyword ? encodeSpecialCharacter(keyword) : undefined,
      ...device(),
    }),

  // Lists the tests taken. The action getHistoryTest isn't served by this function but by
  // getHistoryTestResult, which fetches a single result by a summary_id such as the ones listed
  // here.
  getHistoryTest: () =>
    api.get<{ tests?: { summary_id: Id; title?: string; date?: string }[] }>(endPoints.HISTORY),
  getHistoryTestResult: get(endPoints.HISTORY_DETAIL),
  getTestSummary: get(endPoints.TEST_SUMMARY),

  // The device id is added to the fields of createRolePlay, lesson_detail_id and turn_play, which
  // pass through under their own names.
  createRolePlayConversation: (data: Params) =>
    api.post(endPoints.INIT_ROLE_PLAY, { ...device(), ...data }),
  saveAudioRolePlay: post<FormData>(endPoints.SAVE_AUDIO_ROLE_PLAY),
  getBotResponse: getWithDevice(endPoints.GET_BOT_RESPONSIVE),
  getRolePlay: getWithDevice<{ topic_id: Id }, WorldEnvelope | undefined>(endPoints.ROLE_PLAY_DATA),
  getFinishTaskRolePlay: getWithDevice<{ conversation_id?: Id }, { choice_result?: unknown }>(
    endPoints.GET_FINISH_TASK_ROLE_PLAY,
  ),
  getQuiboWorld: getWithDevice(endPoints.QUIBO_WORLD_TOPICS),
  saveQuiboWorld: post(endPoints.ROLE_PLAY_COMPLETE),

  /** The learner has done something in an AI feature that is asked of them only once. */
  savePopup: (action_type: string) =>
    api.post(endPoints.SAVE_POPUP, { action_type, ...guestDevice() }),
};
