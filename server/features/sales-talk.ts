import type { Routes } from '../routes';
import { answerBuyer, hearBuyer, openSale } from '../sales-talk/talk';

export const salesTalk: Routes = {
  'POST /kivo/api/v1/bot_assistant/conversation': openSale,
  'POST /kivo/api/v1/bot_assistant/chat_audio': hearBuyer,
  'GET /kivo/api/v1/bot_assistant/chat': answerBuyer,
};
