import { mediaAddress } from '../../../core/media';
import type { Routes } from '../../../core/routes';
import { town } from './town';

export const rolePlayWorld: Routes = {
  'GET /kivo/api/v1/ai_conversation/role_play_data': (call) => ({
    is_encrypted: false,
    data: town((name) => mediaAddress(call, `figures/${name}.json`)),
  }),
  'POST /kivo/api/v1/ai_conversation/role_play_complete': () => ({}),
};
