/*
 * Shows the shared empty state with a fixed text.
 */
import { ScreenContent } from '#/components/ScreenContent';

export default function StructPhraseScreen() {
  return <ScreenContent isEmpty emptyText="StructPhraseScreen" />;
}
