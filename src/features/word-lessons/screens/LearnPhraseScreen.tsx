/*
 * Shows the empty state of `ScreenContent`, with the screen's own name as its text.
 */
import { ScreenContent } from '#/components/ScreenContent';

export default function LearnPhraseScreen() {
  return <ScreenContent isEmpty emptyText="LearnPhraseScreen" />;
}
