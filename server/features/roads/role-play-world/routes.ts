import { Refusal } from '../../../core/refusal';
import type { Routes } from '../../../core/routes';
import { replyKey, scramble } from '../../../core/scramble';
import { mediaFor } from '../../../course/media-for';
import { buildWorld } from './build-world';
import { worlds } from './every-world';

export const rolePlayWorld: Routes = {
  'GET /kivo/api/v1/ai_conversation/role_play_data': (call) => {
    const written = worlds.get(Number(call.query.topic_id));
    if (!written) throw new Refusal(100, 'Không tìm thấy thế giới này.');
    const data = buildWorld(written, mediaFor(call));
    // The app must be able to read encrypted and plain worlds, so there is one of each.
    const is_encrypted = written.name === 'island';
    return { is_encrypted, data: is_encrypted ? scramble(replyKey, data) : data };
  },
  'POST /kivo/api/v1/ai_conversation/role_play_complete': () => ({}),
};
