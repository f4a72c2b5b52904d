/** Leads to the learner's notifications; a dot tells of new ones. */
export function NotificationBell() {
  return null;
}
