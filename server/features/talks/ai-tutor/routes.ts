/*
 * Connects the tutor's requests to their handlers: lists, a situation's outline, sample sentences,
 * the turns of a talk and its summary. A talk is opened first, and the later requests refer to it
 * by the conversation's id. Situations that learners make up have an opening handler of their own,
 * then share the handlers for turns, hints and summaries. The small handlers written here look up
 * a situation or set a single field on the learner.
 */
import type { QuiboWorldTopics } from '../../../../src/features/talks/ai-tutor/home/requests';
import type { Call } from '../../../core/call';
import { pictureOf } from '../../../core/media';
import { Refusal } from '../../../core/refusal';
import type { Routes } from '../../../core/routes';
import { mediaFor } from '../../../course/media-for';
import { homePage, searchPage } from './lists';
import { lockOf, outlineOf } from './outline';
import { openOwnTalk, suggestions } from './own';
import { samplesFor } from './samples';
import { findSituation } from './situations';
import { summaryOf } from './summary';
import { answerTurn, hearTurn, hintFor, openTalk } from './talks';

/**
 * Only the second world has a `typeform_url`; the first is sent without that field.
 */
const worlds = (call: Call): QuiboWorldTopics => ({
  title: 'Thế giới Quibo',
  description: 'Dạo chơi, gặp gỡ và trò chuyện trong thế giới của Quibo',
  topics: [
    { topic_id: 1, title: 'Khu phố nhỏ', image: pictureOf(call, 'world-town') },
    {
      topic_id: 2,
      title: 'Hòn đảo nắng',
      image: pictureOf(call, 'world-island'),
      typeform_url: mediaFor(call).survey(),
    },
  ],
  is_show_experiment_button: true,
});

/**
 * A talk and its extension both open through `openTalk`, because the id alone tells them apart.
 * For a situation with id 42, the extension is 1,000,042: `findDialogue` takes the remainder 42 to
 * find the situation, and picks the extension because the id is above 1,000,000.
 */
export const aiTutor: Routes = {
  'GET /kivo/api/v1/ai_conversation/topics': homePage,
  'GET /kivo/api/v1/ai_conversation/topics/search': searchPage,
  'GET /kivo/api/v1/ai_conversation/topics/:id': (call) => {
    // The id arrives as text and `findSituation` converts it. Text that isn't a number becomes
    // NaN, which matches no situation and leads to the refusal.
    const situation = findSituation(call.params.id);
    if (!situation) throw new Refusal(100, 'Không tìm thấy tình huống này.');
    // A locked situation still gets its full outline, with the popup's fields added. Without a
    // lock, `lockOf` returns an empty object and the outline stays as it is.
    return { ...outlineOf(situation, mediaFor(call)), ...lockOf(situation, call.learner) };
  },
  'GET /kivo/api/v1/ai_conversation/sentence_sample': samplesFor,
  'GET /kivo/api/v1/ai_conversation/quibo_world_topics': worlds,
  'GET /kivo/api/v1/ai_conversation/join_program': ({ learner }) => {
    // From now on `lockOf` answers `JOIN_SUCCESS` instead of `JOIN` for announced talks. The talks
    // stay locked, and repeating the request changes nothing.
    learner.hasJoined = true;
    return {};
  },

  'POST /kivo/api/v1/ai_conversation': (call) =>
    openTalk(call, Number(call.body.ai_lumora_topic_id)),
  'POST /kivo/api/v1/ai_conversation/extend_paragraph_conversation': (call) =>
    openTalk(call, Number(call.body.extend_paragraph_topic_id)),
  'POST /kivo/api/v1/ai_conversation/chat_audio': hearTurn,
  'GET /kivo/api/v1/ai_conversation/chat': answerTurn,
  'GET /kivo/api/v1/ai_conversation/chat/suggest': hintFor,

  // Receives the texts that a learner has translated in a talk. No screen shows them again, so they aren't
  // kept.
  'POST /kivo/api/v1/personal/user_history_translate': () => ({}),

  // Guests request the summary with POST, and send the conversation's id in the body.
  'GET /kivo/api/v1/ai_conversation/summary': summaryOf,
  'POST /kivo/api/v1/ai_conversation/summary': summaryOf,

  // Talks in situations that learners have made up.
  'GET /kivo/api/v1/gpt_personalization/suggest_topics': suggestions,
  'POST /kivo/api/v1/gpt_personalization/conversation': openOwnTalk,
  'POST /kivo/api/v1/gpt_personalization/conversation/chat_audio': hearTurn,
  'GET /kivo/api/v1/gpt_personalization/conversation/chat': answerTurn,
  'GET /kivo/api/v1/gpt_personalization/conversation/suggest': hintFor,
  'GET /kivo/api/v1/gpt_personalization/summary': summaryOf,
  'POST /kivo/api/v1/gpt_personalization/summary': summaryOf,
};
