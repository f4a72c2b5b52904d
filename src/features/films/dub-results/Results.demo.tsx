import { GlobalButton } from '#/components/buttons/GlobalButton';
import { SCREEN_NAME } from '#/constants/route-names';
import { settings } from '#/constants/settings';
import type { RerezOzaDetail } from '#/features/films/videos/records';
import { navigate } from '#/services/navigation';

const media = (name: string) => `${settings.API_URL}/media/${name}`;

/**
 * The lines of a film: start and end in milliseconds, voice and text. The course's own voices are used
 * instead of a learner's recordings.
 */
const LINES = [
  [300, 3569, 'woman/i-would-like-noodles-please', 'I would like noodles, please.'],
  [3869, 6145, 'man/with-vegetables', 'With vegetables?'],
  [6445, 9714, 'woman/no-i-do-not-like-vegetables', 'No. I do not like vegetables.'],
  [10014, 13344, 'man/here-you-are-enjoy-your-meal', 'Here you are. Enjoy your meal!'],
  [
    13644,
    17340,
    'woman/delicious-what-is-this-green-thing',
    'Delicious! What is this green thing?',
  ],
  [17640, 20099, 'man/thats-a-vegetable', "That's a vegetable."],
] as const;

const scripts = LINES.map(([start_time, end_time, voice, script_en], place) => ({
  id: place + 1,
  start_time,
  end_time,
  script_en,
  audio: media(`lines/${voice}.mp3`),
  timeMultiply: 1,
  score: 0.8,
  result: [
    { word: 'noodles', score: 0.4 },
    { word: 'vegetables', score: 0.7 },
    { word: 'delicious', score: 0.9 },
  ],
}));

const currentData: RerezOzaDetail = {
  turn_play: 1,
  leaderboard_activity: 'LONG_TIENG',
  video: {
    id: 3,
    name: 'Món mì xanh',
    link: media('films/something-green.mp4'),
    link_background: media('films/something-green-to-dub.mp4'),
  },
};

const result = { score: 49.6, encourage_main: 'Bạn nói nghe rất tự nhiên, tiếp tục nhé!' };

export default function ResultsDemo() {
  return (
    <>
      <GlobalButton
        isLinear
        text="Kết quả của bài học"
        onPress={() =>
          navigate(SCREEN_NAME.DUBBING_RESULT, { scripts, currentData, totalScore: 81 })
        }
      />
      <GlobalButton
        isLinear
        text="Kết quả lồng tiếng"
        onPress={() =>
          navigate(SCREEN_NAME.VOICE_OVER_FINISH_SCREEN, {
            scripts,
            currentData,
            dataResult: result,
          })
        }
      />
      <GlobalButton
        isLinear
        text="Một video đã lồng tiếng"
        onPress={() =>
          navigate(SCREEN_NAME.VOICE_OVER_FINISH_SCREEN, {
            isHistory: true,
            dataHistory: {
              ...result,
              idVideo: 3,
              name: currentData.video.name,
              link_background: currentData.video.link_background,
              responses_speech: scripts.map(({ start_time, end_time, audio, ...line }) => ({
                ...line,
                start_time: start_time / 1000,
                end_time: end_time / 1000,
                audio_url: audio,
                speed: 1,
              })),
            },
          })
        }
      />
    </>
  );
}
