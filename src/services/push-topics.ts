import { settings } from '#/constants/settings';
import { pushTopics, type PushTopics } from '#/platform/push-topics';
import { getStorage, saveToStorage } from '#/platform/storage';

import { logLocally } from './local-log';

/** Where the topics of the learner's study reminders are remembered, as the JSON text of a list. */
export const ARRAY_TOPIC_LEARN = 'ARRAY_TOPIC_LEARN';

/** Nothing waits for the push service, and its failures are its own. */
function change(how: keyof PushTopics, topic: string) {
  logLocally('push messages', how, topic, pushTopics?.[how](topic));
}

export const subscribeToTopic = (topic: string) => change('subscribe', topic);
export const unsubscribeFromTopic = (topic: string) => change('unsubscribe', topic);

export const getTopicENV = () => (settings.ENV === 'development' ? 'stg' : 'prod');

/** Reaches everybody who has the app. */
export const allUsersTopic = () => `alluser_${getTopicENV()}`;

/** The server's list of reminder topics takes the place of the remembered one. */
export async function rememberTopics(topics: string[]) {
  topics.forEach(subscribeToTopic);
  await saveToStorage(ARRAY_TOPIC_LEARN, JSON.stringify(topics));
}

/** Ends the study reminders of the learner who signs out. Never fails. */
export async function handleRemoveALlTopicTime() {
  try {
    const topics: unknown = JSON.parse((await getStorage(ARRAY_TOPIC_LEARN)) ?? '[]');
    if (Array.isArray(topics)) topics.forEach(unsubscribeFromTopic);
  } catch {
    // Damaged topics can't be left; the list goes all the same.
  }
  await saveToStorage(ARRAY_TOPIC_LEARN);
}
