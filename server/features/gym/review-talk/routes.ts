/*
 * Connects the requests of a review talk to their handlers: a client opens a conversation, posts
 * each turn as sound or text, and then fetches the tutor's messages with a GET on `chat`.
 */
import type { Routes } from '../../../core/routes';
import { answer, correct, hear, hint, open, read, summary } from './talks';

export const reviewTalk: Routes = {
  'POST /kivo/api/v1/communicate/practice_structure/conversation': open,
  'POST /kivo/api/v1/communicate/practice_structure/chat_audio': hear,
  'POST /kivo/api/v1/communicate/practice_structure/chat': read,
  'GET /kivo/api/v1/communicate/practice_structure/chat': answer,
  'GET /kivo/api/v1/communicate/practice_structure/chat/suggest': hint,
  'POST /kivo/api/v1/communicate/practice_structure/grammar': correct,
  'GET /kivo/api/v1/communicate/practice_structure/summary': summary,
};
