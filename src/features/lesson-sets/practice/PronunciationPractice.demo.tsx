import { GlobalButton } from '#/components/buttons/GlobalButton';
import { SCREEN_NAME } from '#/constants/route-names';
import { navigate } from '#/services/navigation';

const practise = (sentence_id?: number) =>
  navigate(SCREEN_NAME.PRONUNCIATION_PRACTICE_SCREEN, { bucket_id: 1, sentence_id });

export default function PronunciationPracticeDemo() {
  return (
    <>
      <GlobalButton isLinear text="Cả bộ" onPress={() => practise()} />
      <GlobalButton isLinear text="Từ cụm số 2" onPress={() => practise(2)} />
    </>
  );
}
