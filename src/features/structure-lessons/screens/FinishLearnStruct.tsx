import { ScreenContent } from '#/components/ScreenContent';

export default function FinishLearnStruct() {
  return <ScreenContent isEmpty emptyText="FinishLearnStruct" />;
}
