import { getStructureStatistic } from '#/features/account/accounts/store/actions';

import { BookScreen } from '../BookScreen';

export default function StructureBookScreen() {
  return <BookScreen title="Mẫu câu" request={getStructureStatistic} />;
}
