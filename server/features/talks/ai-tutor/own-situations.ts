/*
 * Maps the requests about situations that learners make up to handlers, most of which also serve
 * other tutor talks.
 */
import type { Routes } from '../../../core/routes';
import { openOwnTalk, suggestions } from './own';
import { summaryOf } from './summary';
import { answerTurn, correctTurn, hearTurn, hintFor } from './talks';

/**
 * The summary answers both methods, because `summaryOf` takes the conversation's id from the query
 * or, failing that, the body.
 */
export const ownSituations: Routes = {
  'GET /kivo/api/v1/gpt_personalization/suggest_topics': suggestions,
  'POST /kivo/api/v1/gpt_personalization/conversation': openOwnTalk,
  'POST /kivo/api/v1/gpt_personalization/conversation/chat_audio': hearTurn,
  'GET /kivo/api/v1/gpt_personalization/conversation/chat': answerTurn,
  'GET /kivo/api/v1/gpt_personalization/conversation/suggest': hintFor,
  'POST /kivo/api/v1/gpt_personalization/grammar': correctTurn,
  'GET /kivo/api/v1/gpt_personalization/summary': summaryOf,
  'POST /kivo/api/v1/gpt_personalization/summary': summaryOf,
};
