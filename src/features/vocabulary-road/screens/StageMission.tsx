/**
 * Returns null, so the screen draws nothing when it is mounted.
 */
export default function StageMission() {
  return null;
}
