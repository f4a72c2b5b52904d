import { ScreenContent } from '#/components/ScreenContent';

export default function UserRankingAddExp() {
  return <ScreenContent isEmpty emptyText="UserRankingAddExp" />;
}
