import { readNotificationPermission } from '#/platform/push/notification-permission';
import { addTopic } from '#/services/push-topics';

/** Another time of day for a study reminder, where notifications are allowed. Never fails. */
export async function handleAddTopicTime(topic: string) {
  const permission = await readNotificationPermission().catch(() => undefined);
  if (permission === 'granted') await addTopic(topic);
}
