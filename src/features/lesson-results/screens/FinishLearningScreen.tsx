import { ScreenContent } from '#/components/ScreenContent';

export default function FinishLearningScreen() {
  return <ScreenContent isEmpty emptyText="FinishLearningScreen" />;
}
