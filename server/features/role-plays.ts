import { answerLine, hearLine, openRolePlay } from '../role-play/talk';
import type { Routes } from '../routes';

/** Of the chunking lessons. */
export const rolePlays: Routes = {
  'POST /kivo/api/v1/ai_feature/role_play/conversation': openRolePlay,
  'POST /kivo/api/v1/ai_feature/role_play/chat_audio': hearLine,
  'GET /kivo/api/v1/ai_feature/role_play/chat': answerLine,
};
