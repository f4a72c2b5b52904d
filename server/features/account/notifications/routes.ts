import { forAnyone, type Routes } from '../../../core/routes';

declare module '../../../core/learner' {
  interface Learner {
    /** The token with which push messages are sent to the learner's device. */
    pushToken?: string;
  }
}

export const notifications: Routes = {
  'POST /usersv/api/v1/user/device_token': forAnyone(({ learner, body }) => {
    if (typeof body.device_token === 'string') learner.pushToken = body.device_token;
    return {};
  }),

  'DELETE /usersv/api/v1/user/device_token': forAnyone(({ learner }) => {
    delete learner.pushToken;
    return {};
  }),

  'GET /kivo/api/v1/personal/notification_topics': ({ learner: { reminderTopic } }) => ({
    topics: reminderTopic ? [reminderTopic] : [],
  }),
};
