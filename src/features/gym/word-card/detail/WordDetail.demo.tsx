/*
 * Offers three buttons that open the word screen with made-up scores: a short word, a long one and
 * one without tips.
 */
import { GlobalButton } from '#/components/buttons/GlobalButton';
import { SCREEN_NAME } from '#/constants/route-names';
import { demoMedia } from '#/media/players/demo-media';
import { navigate } from '#/services/navigation';

const letter = (letter: string, score: number, ...phones: string[]) => ({
  letter,
  score,
  phones: phones.map((phone_ipa) => ({ phone_ipa, score })),
});

/**
 * Scores repeat every four letters, and the tip is for the third letter, whose 0.49 is low enough
 * to show it: the "e" of "green". The first letter gets two phones, which the screen joins to
 * "ks".
 */
const open = (word: string, guide?: string) =>
  navigate(SCREEN_NAME.DETAIL_WORD_SCREEN, {
    data: {
      data: {
        word,
        score: 0.68,
        start_time: 1,
        end_time: 1.6,
        letters: [...word].map((each, index) =>
          letter(each, [0.9, 0.746, 0.49, 0.5][index % 4]!, ...(index ? [each] : ['K', 'S'])),
        ),
      },
      audio_url: demoMedia.talk,
      pronunciations: { word, guideIpa: guide ? [{ ipa: word[2], guide }] : [] },
    },
  });

const TIP = 'Đặt đầu lưỡi sau răng cửa trên, rồi bật hơi thật nhẹ để âm thoát ra.';

export default function WordDetailDemo() {
  return (
    <>
      <GlobalButton isLinear text="Từ ngắn" onPress={() => open('green', TIP)} />
      <GlobalButton isLinear text="Từ dài" onPress={() => open('pronunciation', TIP)} />
      <GlobalButton isLinear text="Không có mẹo" onPress={() => open('tea')} />
    </>
  );
}
