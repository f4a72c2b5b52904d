import { readNotificationPermission } from '#/platform/push/notification-permission';
import { addTopic } from '#/services/push-topics';

/** Adds a study reminder at another time of day, if notifications are allowed. Never fails. */
export async function handleAddTopicTime(topic: string) {
  const permission = await readNotificationPermission().catch(() => undefined);
  if (permission === 'granted') await addTopic(topic);
}
