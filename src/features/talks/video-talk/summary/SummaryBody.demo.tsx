import { View } from 'react-native';

import { demoMedia } from '#/media/players/demo-media';
import { CommonSize } from '#/theme/sizes';

import { BodyOnboardConversation } from './BodyOnboardConversation';
import type { ProduceVideoSummary } from './requests';
import { SummaryBody } from './SummaryBody';

const true_sentence = [
  { question: 'There are five of us.', user_correct_audio: demoMedia.talk },
  { question: 'This is my brother.', user_correct_audio: demoMedia.missing },
];

const SUMMARY: ProduceVideoSummary = {
  true_sentence,
  summary_data: {
    true_sentence,
    wrong_sentence: [
      { question: 'I live in Hanoi.', lesson_id: 101 },
      { question: 'We live in Da Nang.', lesson_id: 102, completed: true },
    ],
    total_sentence: 4,
    pronounce_score: 0.55,
    response_time: 5.006,
  },
  bad_pronounce_words: [{ word: 'brother' }, { word: 'five' }],
  elements: [
    { category: 'Trả lời được', result: '2/3', description: 'Số câu bạn đã trả lời' },
    { category: 'Phát âm', result: '80%', description: 'Độ chính xác trung bình' },
    { category: 'Phản xạ', result: '2.3s', description: 'Thời gian trả lời trung bình' },
  ],
};

/**
 * The summary as it looks in a mission and in an onboarding lesson. No lesson of the local course shows
 * either.
 */
export default function SummaryBodyDemo() {
  return (
    <>
      <View style={place}>
        <SummaryBody talk={{ level_mission_user_id: 1 }} summary={SUMMARY} />
      </View>
      <View style={place}>
        <BodyOnboardConversation data={SUMMARY} onNext={() => {}} />
      </View>
    </>
  );
}

const place = { height: CommonSize.srcHeight * 0.8, marginHorizontal: -16 };
