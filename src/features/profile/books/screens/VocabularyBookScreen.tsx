import { getWordStatistic } from '#/features/account/accounts/store/actions';

import { BookScreen } from '../BookScreen';

export default function VocabularyBookScreen() {
  return <BookScreen title="Kho từ của tôi" request={getWordStatistic} />;
}
