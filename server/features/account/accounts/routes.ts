import { randomUUID } from 'node:crypto';
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import type { Call } from '../../../core/call';
import { isGuest } from '../../../core/learner';
import { pictureAddress } from '../../../core/media';
import { isPassword, takePassword } from '../../../core/passwords';
import { accountNeeded, Refusal } from '../../../core/refusal';
import { forAnyone, type Routes } from '../../../core/routes';
import { servedFolder } from '../../../speech/recordings';
import { isNudgeDue } from '../../roads/friend-nudge/nudge';

declare module '../../../core/learner' {
  interface Learner {
    /** How long the learner has used the app, as the app reports it. */
    secondsInApp?: number;
    /** How long the learner has used the app on each day, by its date ("YYYY-MM-DD"). */
    secondsByDay?: Record<string, number>;
    /** When the learner deleted the account, in milliseconds since 1970. */
    deletedAt?: number;
  }
}

const PICTURES: Record<string, string> = {
  'image/gif': 'gif',
  'image/jpeg': 'jpg',
  'image/png': 'png',
  'image/webp': 'webp',
};

function profileOf(call: Call) {
  const { id, profile } = call.learner;
  return isGuest(call.learner)
    ? profile
    : { id, ...profile, avatar: pictureAddress(call, profile.avatar) };
}

const seconds = (time: unknown) => Date.parse(String(time).replace(' ', 'T')) / 1000;

export const accounts: Routes = {
  'GET /usersv/api/v1/user': forAnyone(profileOf),

  'PUT /usersv/api/v1/user': (call) => {
    const { learner, body } = call;
    if (body.new_password !== undefined) {
      if (!isPassword(body.old_password, learner.password)) {
        throw new Refusal(100, 'Mật khẩu cũ chưa đúng.');
      }
      learner.password = takePassword(body.new_password);
    }
    if (typeof body.username === 'string') learner.profile.username = body.username;
    if (typeof body.email === 'string') learner.profile.email = body.email;
    return profileOf(call);
  },

  // The account is only marked as deleted. A learner who signs in again within 30 days gets it back.
  'DELETE /usersv/api/v1/user': ({ learner }) => {
    if (isGuest(learner)) throw accountNeeded();
    learner.deletedAt = Date.now();
    return {};
  },

  'POST /usersv/api/v1/avatar': async (call) => {
    const { file } = call.files;
    const ending = PICTURES[file?.type ?? ''];
    if (!file || !ending) throw new Refusal(100, 'Bạn hãy chọn một bức ảnh nhé.');
    const name = `${randomUUID()}.${ending}`;
    mkdirSync(join(servedFolder, 'avatars'), { recursive: true });
    writeFileSync(join(servedFolder, 'avatars', name), Buffer.from(await file.arrayBuffer()));
    call.learner.profile.avatar = `/avatars/${name}`;
    return pictureAddress(call, call.learner.profile.avatar);
  },

  'GET /kivo/api/v1/learnfeed/personal': ({ learner }) => ({ username: learner.profile.username }),

  'PUT /kivo/api/v1/personal/using_app': ({ learner, body }) => {
    const spent = seconds(body.end_time) - seconds(body.start_time);
    if (spent > 0) {
      const day = String(body.end_time).slice(0, 10);
      const days = (learner.secondsByDay ??= {});
      days[day] = (days[day] ?? 0) + spent;
      learner.secondsInApp = (learner.secondsInApp ?? 0) + spent;
    }
    return { is_show_nudge_in_app_signal: isNudgeDue(learner) };
  },
};
