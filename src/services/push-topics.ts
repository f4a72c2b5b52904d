import { settings } from '#/constants/settings';
import { pushTopics, type PushTopics } from '#/platform/push/push-topics';
import { getStorage, saveToStorage } from '#/platform/storage';

import { logLocally } from './local-log';

/** Where the topics of the learner's study reminders are remembered, as the JSON text of a list. */
export const ARRAY_TOPIC_LEARN = 'ARRAY_TOPIC_LEARN';

function change(how: keyof PushTopics, topic: string) {
  const changing = pushTopics?.[how](topic);
  logLocally('push messages', how, topic, changing);
  return changing;
}

// Nothing waits for the push service, and its failures are its own.
export const subscribeToTopic = (topic: string) => void change('subscribe', topic);
export const unsubscribeFromTopic = (topic: string) => void change('unsubscribe', topic);

export const getTopicENV = () => (settings.ENV === 'development' ? 'stg' : 'prod');

/** Reaches everybody who has the app. */
export const allUsersTopic = () => `alluser_${getTopicENV()}`;

/** Topics that a newer list has dropped, but whose reminders still come. */
const ARRAY_TOPIC_DROPPED = 'ARRAY_TOPIC_DROPPED';

async function readTopics(key: string): Promise<string[]> {
  try {
    const topics: unknown = JSON.parse((await getStorage(key)) ?? '[]');
    return Array.isArray(topics) ? topics.filter((topic) => typeof topic === 'string') : [];
  } catch {
    // Damaged topics can't be left.
    return [];
  }
}

const writeTopics = (key: string, topics: string[]) => saveToStorage(key, JSON.stringify(topics));

let lastStep: Promise<void> = Promise.resolve();

/** Each step builds on what the one before it has written. A sign-out waits for them: none fails. */
const inTurn = (step: () => Promise<void>) => (lastStep = lastStep.then(step).catch(() => {}));

/**
 * The server's list of reminder topics takes the place of the remembered one. What it drops is
 * remembered too: only the sign-out ends those reminders.
 */
export const rememberTopics = (topics: string[]) =>
  inTurn(async () => {
    topics.forEach(subscribeToTopic);
    const known = [
      ...(await readTopics(ARRAY_TOPIC_DROPPED)),
      ...(await readTopics(ARRAY_TOPIC_LEARN)),
    ];
    const dropped = new Set(known.filter((topic) => !topics.includes(topic)));
    await writeTopics(ARRAY_TOPIC_DROPPED, [...dropped]);
    await writeTopics(ARRAY_TOPIC_LEARN, topics);
  });

/** One more reminder topic, unless the push service refuses it. Never fails. */
export async function addTopic(topic: string) {
  try {
    await change('subscribe', topic);
  } catch {
    return;
  }
  await inTurn(async () =>
    writeTopics(ARRAY_TOPIC_LEARN, [...(await readTopics(ARRAY_TOPIC_LEARN)), topic]),
  );
}

/** Asks for the remembered reminders once more. Never fails. */
export const handleSubscribeAllTopicLearn = () =>
  inTurn(async () => (await readTopics(ARRAY_TOPIC_LEARN)).forEach(subscribeToTopic));

/** Ends the study reminders of the learner who signs out. Never fails. */
export const handleRemoveALlTopicTime = () =>
  inTurn(async () => {
    for (const key of [ARRAY_TOPIC_LEARN, ARRAY_TOPIC_DROPPED]) {
      (await readTopics(key)).forEach(unsubscribeFromTopic);
      await saveToStorage(key);
    }
  });
