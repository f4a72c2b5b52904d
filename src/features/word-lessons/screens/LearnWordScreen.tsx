/*
 * Renders `ScreenContent` as empty, with the component's name for a message.
 */
import { ScreenContent } from '#/components/ScreenContent';

export default function LearnWordScreen() {
  return <ScreenContent isEmpty emptyText="LearnWordScreen" />;
}
