/*
 * Reads and updates the learner's own profile, and adds up their time in the app. The handlers
 * change the learner object in place, so the next reply already shows the new values.
 */
import type { Learner } from '../learners';
import { forAnyone, type Routes } from '../routes';

declare module '../learners' {
  interface Learner {
    /** How long the app has been in use, as its pings tell. */
    secondsInApp?: number;
  }
}

const profileOf = ({ id, token, profile }: Learner) => (token ? { id, ...profile } : profile);

/**
 * Only the first space becomes a "T", as between date and time. A missing or unreadable time gives
 * NaN.
 */
const seconds = (time: unknown) => Date.parse(String(time).replace(' ', 'T')) / 1000;

export const accounts: Routes = {
  'GET /usersv/api/v1/user': forAnyone(({ learner }) => profileOf(learner)),

  'PUT /usersv/api/v1/user': ({ learner, body }) => {
    if (typeof body.username === 'string') learner.profile.username = body.username;
    if (typeof body.email === 'string') learner.profile.email = body.email;
    return profileOf(learner);
  },

  'GET /kivo/api/v1/learnfeed/personal': ({ learner }) => ({ username: learner.profile.username }),

  'GET /kivo/api/v1/personal/notification_topics': () => ({ topics: [] }),

  'PUT /kivo/api/v1/personal/using_app': ({ learner, body }) => {
    const spent = seconds(body.end_time) - seconds(body.start_time);
    // NaN fails this comparison too, so a ping with an unreadable time adds nothing.
    if (spent > 0) learner.secondsInApp = (learner.secondsInApp ?? 0) + spent;
    return { is_show_nudge_in_app_signal: false };
  },
};
