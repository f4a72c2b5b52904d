import { handOver } from '#/features/talks/ai-requests/worker';
import type { Shape } from '#/store/reply-shape';
import { every, latest, worker } from '#/store/requests';

import * as actions from './actions';
import { botAssistantEndPoints } from './endpoints';

const answerShape: Shape = (v) => v.object({ content: v.string() });

/** The talk with a bot that sells something. Its screen judges each reply's `status`. */
export const saleProduceSaga = worker(
  latest(
    actions.requestBotAssistantConversation,
    handOver(botAssistantEndPoints.requestBotAssistantConversation),
  ),
  latest(
    actions.sendChatAudioBotAssistant,
    handOver(botAssistantEndPoints.sendChatAudioBotAssistant),
  ),
  // Each turn gets its answer, also when the next one is under way.
  every(
    actions.sendChatBotAssistantConversation,
    handOver(botAssistantEndPoints.sendChatBotAssistantConversation, answerShape),
  ),
);
