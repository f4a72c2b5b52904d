import { BookScreen } from '../BookScreen';
import { getWordStatistic } from '../requests';

export default function VocabularyBookScreen() {
  return <BookScreen title="Kho từ của tôi" request={getWordStatistic} />;
}
