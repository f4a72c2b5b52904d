/*
 * Ties the calls of the quick talks to their handlers. Opening, hearing and answering have their
 * own versions here, while corrections and summaries come straight from the AI tutor.
 */
import type { Routes } from '../../../../core/routes';
import { summaryOf } from '../../ai-tutor/summary';
import { correctTurn } from '../../ai-tutor/talks';
import { answerReflex, hearReflex, openReflexTalk } from './talk';

export const reflexTalk: Routes = {
  'POST /kivo/api/v1/communicate/practice_reflex/conversation': openReflexTalk,
  'POST /kivo/api/v1/communicate/practice_reflex/chat_audio': hearReflex,
  'GET /kivo/api/v1/communicate/practice_reflex/chat': answerReflex,
  'POST /kivo/api/v1/communicate/practice_reflex/grammar': correctTurn,
  'GET /kivo/api/v1/communicate/practice_reflex/summary': summaryOf,
};
