import type { Routes } from '../../../core/routes';
import { answerLine, hearLine, openRolePlay } from './role-play';

/** The role-play of the chunking lessons. */
export const chunkingSteps: Routes = {
  'POST /kivo/api/v1/ai_feature/role_play/conversation': openRolePlay,
  'POST /kivo/api/v1/ai_feature/role_play/chat_audio': hearLine,
  'GET /kivo/api/v1/ai_feature/role_play/chat': answerLine,
};
