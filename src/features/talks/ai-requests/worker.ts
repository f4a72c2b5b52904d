/*
 * Runs the tutor requests: each action is paired with an endpoint, and the reply goes back to the
 * screen that asked. Most pass through handOver, which leaves the judging of the status to the
 * screen and may check the data against a shape. Answers to chat turns are also timed, and a
 * role-play world is taken out of its envelope first. Searches wait for a pause before they are
 * sent.
 */
import type { ApiResponse } from '#/services/http/types';
import { trackingError } from '#/services/tracking';
import type { Shape } from '#/store/reply-shape';
import { afterPause, answer, every, latest, worker } from '#/store/requests';
import type { Id } from '#/utils/id';
import { checkErrorCode } from '#/utils/reply';

import * as actions from './actions';
import { freeTalkEndPoints } from './endpoints';
import type { RolePlayWorld } from './records';
import * as shapes from './shapes';

/** Hands over the whole reply, whatever its `status`: the screens have an answer for each. */
export const handOver = <Data, Reply>(
  send: (data: Data) => Promise<ApiResponse<unknown>>,
  shape?: Shape,
) =>
  answer<Data, unknown, actions.AIReply<Reply>>(send, {
    shape,
    isJudgedByScreen: true,
    // A cast with no check at run time. What protects the screens is the shape, where one is
    // given; without it the fields are as the server sent them.
    give: (reply) => reply as actions.AIReply<Reply>,
  });

/** Milliseconds for which a learner waits gladly. */
const SLOW_ANSWER = 5000;

/** An answer that comes later is delivered all the same, and told of. */
const timed =
  <Data>(send: (data: Data) => Promise<ApiResponse<unknown>>) =>
  async (data: Data) => {
    // A send that rejects leaves the function at the await, so failures aren't measured and reach
    // the caller unchanged.
    const sentAt = Date.now();
    const reply = await send(data);
    const time = Date.now() - sentAt;
    // The limit itself still counts as in time: 5000 ms isn't reported, 5001 ms is, with
    // time_response "5001".
    if (time > SLOW_ANSWER) {
      trackingError({ error_type: 'sentence_response_timeout', time_response: String(time) });
    }
    return reply;
  };

/** The world comes in an envelope, scrambled as a rule. An empty one is a failure. */
async function openWorld(data: { topic_id: Id }): Promise<ApiResponse<RolePlayWorld>> {
  // Used with answer directly and not with handOver, because the screen gets the world and not a
  // reply around it.
  const reply = await freeTalkEndPoints.getRolePlay(data);
  // A reply without data becomes an empty envelope. Its flag and data are then undefined, so it
  // ends in the throw below and not in a type error here.
  const envelope = reply.data ?? {};
  // The decoder needs the envelope as a whole, since it reads more than the data field, and gives
  // the world as response. A plain envelope holds the world in data.
  const world = envelope.is_encrypted
    ? checkErrorCode<RolePlayWorld>(envelope, true).response
    : (envelope.data as RolePlayWorld | undefined);
  // A world without a single key counts as missing. The reply itself is thrown, so that whoever
  // handles the failure still has its status.
  if (!world || Object.keys(world).length === 0) throw reply;
  // Status and the other fields stay; the envelope gives way to the opened world.
  return { ...reply, data: world };
}

/**
 * These can be taken out of the object because they are arrow functions that don't use this.
 */
const { requestGrammar, requestGrammarPractice, requestGrammarUser } = freeTalkEndPoints;

/**
 * Decides by the action's own flag, so both kinds of conversation share one action. Since they
 * also share one latest, a newer summary request replaces an older one of either kind.
 */
const summarise = (data: actions.SummaryRequest) =>
  data.fromCreateSituation
    ? freeTalkEndPoints.getUserConversationSummary(data)
    : freeTalkEndPoints.getConversationSummary(data);

/** Answers reach only who has asked. Of two requests of one type, the newer one wins. */
export const freeTalkSaga = worker(
  latest(
    actions.requestDetailTopicFreeTalk,
    handOver(freeTalkEndPoints.requestDetailTopic, shapes.messages),
  ),
  latest(
    actions.requestDetailTopicExtendFreeTalk,
    handOver(freeTalkEndPoints.requestDetailExtend, shapes.messages),
  ),
  // Each turn gets its answer, also when the next one is under way.
  every(
    actions.sendChatFreeTalk,
    handOver(timed(freeTalkEndPoints.sendChatFreeTalk), shapes.messages),
  ),
  every(
    actions.sendChatUserFreeTalk,
    handOver(timed(freeTalkEndPoints.sendChatUserFreeTalk), shapes.messages),
  ),
  latest(actions.sendChatSuggest, handOver(freeTalkEndPoints.sendChatSuggest)),
  latest(actions.sendChatSuggestGrammar, handOver(freeTalkEndPoints.sendChatSuggestGrammar)),
  latest(actions.sendUserChatSuggest, handOver(freeTalkEndPoints.sendUserChatSuggest)),
  latest(actions.conversationSummary, handOver(summarise, shapes.summary)),
  latest(actions.getStatusTask, handOver(freeTalkEndPoints.getStatusTask)),
  latest(actions.sendChatAudio, handOver(freeTalkEndPoints.sendChatAudio)),
  latest(actions.sendChatAudioUser, handOver(freeTalkEndPoints.sendChatAudioUser)),
  latest(
    actions.getSentencePattern,
    handOver(freeTalkEndPoints.getSentencePattern, shapes.sentencePattern),
  ),
  latest(actions.requestGrammar, handOver(requestGrammar)),
  latest(actions.requestGrammarPractice, handOver(requestGrammarPractice)),
  latest(actions.requestGrammarUser, handOver(requestGrammarUser)),
  latest(actions.getMechanism, handOver(freeTalkEndPoints.getMechanism, shapes.mechanism)),
  latest(actions.getHistoryTest, handOver(freeTalkEndPoints.getHistoryTestResult)),
  latest(actions.getSummaryTest, handOver(freeTalkEndPoints.getTestSummary)),
  latest(
    actions.createConversation,
    handOver(freeTalkEndPoints.createConversation, shapes.messages),
  ),
  latest(
    actions.getSuggestionTopics,
    handOver(freeTalkEndPoints.getSuggestionTopic, shapes.suggestions),
  ),
  latest(
    actions.requestGetListSearchQuibo,
    afterPause(handOver(freeTalkEndPoints.getListSearch, shapes.topics)),
  ),
  latest(
    actions.createRolePlay,
    handOver(freeTalkEndPoints.createRolePlayConversation, shapes.messages),
  ),
  latest(actions.requestAudioRolePlay, handOver(freeTalkEndPoints.saveAudioRolePlay)),
  latest(actions.getBotResponse, handOver(freeTalkEndPoints.getBotResponse, shapes.messages)),
  latest(actions.getRolePlayAction, answer(openWorld, { isJudgedByScreen: true })),
  latest(actions.getQuiboWorldAction, handOver(freeTalkEndPoints.getQuiboWorld, shapes.topics)),
  latest(actions.saveQuiboWorldAction, handOver(freeTalkEndPoints.saveQuiboWorld)),
);
