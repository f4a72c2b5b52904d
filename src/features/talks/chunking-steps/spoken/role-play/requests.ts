import { aiRequest, listsOf } from '#/features/talks/voice-chat/ai-request';
import type { ChatAudioResult, OfMessage } from '#/features/talks/voice-chat/records';
import { device } from '#/services/device-facts';
import { api } from '#/services/http/client';
import type { ApiResponse } from '#/services/http/types';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';
import { checkErrorCode } from '#/utils/reply';

/** One line of a role-play. */
export interface RolePlayMessage {
  /** "CHAT" is said by the character. Any other line tells the learner something. */
  type?: 'CHAT' | (string & {});
  text_en?: string;
  text_vi?: string;
  text_audio?: string;
  /** Of a line that isn't said. */
  text?: string;
}

export interface RolePlayAnswer {
  /** The role-play is over once these messages have been shown. */
  is_finish_message?: boolean;
  /** Whether the learner's turn was right. */
  is_correct?: boolean;
  messages?: RolePlayMessage[];
}

/** The world record of the role-play world, which alone knows what is inside. */
export type RolePlayWorld = Record<string, unknown>;

/** The envelope of a world, scrambled or not. */
interface WorldEnvelope {
  is_encrypted?: boolean;
  data?: unknown;
}

const messages = listsOf('messages');

export const createRolePlay = aiRequest('CREATE_ROLE_PLAY', {
  send: (data: { lesson_detail_id?: Id; turn_play?: number }) =>
    api.post<{ conversation_id?: Id; messages?: RolePlayMessage[] }>(
      'ai_feature/role_play/conversation',
      { ...device(), ...data },
    ),
  shape: messages,
});

/** A turn's recording; `conversationMessageForm` makes the form. */
export const requestAudioRolePlay = aiRequest('REQUEST_AUDIO_ROLE_PLAY', {
  send: (turn: FormData) => api.post<ChatAudioResult>('ai_feature/role_play/chat_audio', turn),
});

export const getBotResponse = aiRequest('GET_BOT_RESPONSE', {
  send: (data: OfMessage) =>
    api.get<RolePlayAnswer>('ai_feature/role_play/chat', { ...data, ...device() }),
  shape: messages,
});

/** The world comes in an envelope, scrambled as a rule. An empty one is a failure. */
async function openWorld(data: { topic_id: Id }): Promise<ApiResponse<RolePlayWorld>> {
  const reply = await api.get<WorldEnvelope | undefined>('ai_conversation/role_play_data', {
    ...data,
    ...device(),
  });
  const envelope = reply.data ?? {};
  const world = envelope.is_encrypted
    ? checkErrorCode<RolePlayWorld>(envelope, true).response
    : (envelope.data as RolePlayWorld | undefined);
  if (!world || Object.keys(world).length === 0) throw reply;
  return { ...reply, data: world };
}

export const getRolePlayAction = request('GET_ROLE_PLAY_ACTION', {
  send: openWorld,
  isJudgedByScreen: true,
});

/** What the learner has achieved in a world. */
export const getFinishTaskRolePlay = (data: { conversation_id?: Id }) =>
  api.get<{ choice_result?: unknown }>('ai_conversation/role_play_summary', {
    ...data,
    ...device(),
  });
