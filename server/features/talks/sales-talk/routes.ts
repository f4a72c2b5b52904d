/*
 * Maps the three requests of a sale: open the talk, send a take, fetch the reply.
 */
import type { Routes } from '../../../core/routes';
import { answerBuyer, hearBuyer, openSale } from './talk';

export const salesTalk: Routes = {
  'POST /kivo/api/v1/bot_assistant/conversation': openSale,
  'POST /kivo/api/v1/bot_assistant/chat_audio': hearBuyer,
  'GET /kivo/api/v1/bot_assistant/chat': answerBuyer,
};
