import { BookScreen } from '../BookScreen';
import { getStructureStatistic } from '../requests';

export default function StructureBookScreen() {
  return <BookScreen title="Mẫu câu" request={getStructureStatistic} />;
}
