import { ScreenContent } from '#/components/ScreenContent';

export default function UserRankingScreen() {
  return <ScreenContent isEmpty emptyText="UserRankingScreen" />;
}
