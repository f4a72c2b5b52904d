/** What the tutor said to the learner's last mood. */
export function EmotionTC() {
  return null;
}
