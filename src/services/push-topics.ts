import { settings } from '#/constants/settings';
import { pushTopics, type PushTopics } from '#/platform/push/push-topics';
import { getStorage, saveToStorage } from '#/platform/storage';

import { logLocally } from './local-log';

/** The storage key for the topics of the learner's study reminders, a JSON list. */
export const ARRAY_TOPIC_LEARN = 'ARRAY_TOPIC_LEARN';

function change(how: keyof PushTopics, topic: string) {
  const changing = pushTopics?.[how](topic);
  logLocally('push messages', how, topic, changing);
  return changing;
}

// These functions return at once. If the push service fails, that is only logged.
export const subscribeToTopic = (topic: string) => void change('subscribe', topic);
export const unsubscribeFromTopic = (topic: string) => void change('unsubscribe', topic);

/** The part of a topic's name that separates development builds from all others. @public */
export const getTopicENV = () => (settings.ENV === 'development' ? 'stg' : 'prod');

/** The topic for messages to everybody who has the app. */
export const allUsersTopic = () => `alluser_${getTopicENV()}`;

/**
 * The storage key for topics that the server no longer lists, but whose reminders still come until the
 * learner signs out.
 */
const ARRAY_TOPIC_DROPPED = 'ARRAY_TOPIC_DROPPED';

async function readTopics(key: string): Promise<string[]> {
  try {
    const topics: unknown = JSON.parse((await getStorage(key)) ?? '[]');
    return Array.isArray(topics) ? topics.filter((topic) => typeof topic === 'string') : [];
  } catch {
    // The stored text is damaged, so there are no topics to return.
    return [];
  }
}

const writeTopics = (key: string, topics: string[]) => saveToStorage(key, JSON.stringify(topics));

let lastStep: Promise<void> = Promise.resolve();

/**
 * Runs the steps one after another, because each needs what the previous one has written. Errors are
 * ignored, so that a sign-out can wait for a step without failing.
 */
const inTurn = (step: () => Promise<void>) => (lastStep = lastStep.then(step).catch(() => {}));

/**
 * Subscribes to the server's list of reminder topics, and remembers it in place of the previous list. Topics
 * that are no longer in the list are remembered separately, because their reminders only end at sign-out.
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

/** Subscribes to one more reminder topic, and remembers it unless the push service refuses. Never fails. */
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

/** Subscribes to all remembered reminder topics again. Never fails. */
export const handleSubscribeAllTopicLearn = () =>
  inTurn(async () => (await readTopics(ARRAY_TOPIC_LEARN)).forEach(subscribeToTopic));

/** Unsubscribes from all study reminders, because the learner signs out. Never fails. */
export const handleRemoveALlTopicTime = () =>
  inTurn(async () => {
    for (const key of [ARRAY_TOPIC_LEARN, ARRAY_TOPIC_DROPPED]) {
      (await readTopics(key)).forEach(unsubscribeFromTopic);
      await saveToStorage(key);
    }
  });
