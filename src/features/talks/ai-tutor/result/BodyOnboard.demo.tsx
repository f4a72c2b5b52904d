import { View } from 'react-native';

import { CommonSize } from '#/theme/sizes';

import { BodyOnboard } from './BodyOnboard';

const SUMMARY = {
  title: 'Gọi món ở quán cà phê',
  heading: 'Bạn đã tự gọi được món bằng tiếng Anh!',
  skills_detail: {
    pronunciation: { score: 68 },
    grammar: { level: 'A2' },
    vocabulary: { level: 'B1' },
  },
  fix_sentences: [
    {
      user_sentence: 'I want drink tea.',
      explanation: 'Sau "want" cần có "to" trước động từ.',
      fixed_sentence: 'I want to drink tea.',
      is_saved: false,
    },
  ],
  improve_words: ['thirsty', 'would'],
};

/** The result of a talk in an onboarding lesson. In the app, only such a lesson opens it. */
export default function BodyOnboardDemo() {
  return (
    <View style={{ height: CommonSize.srcHeight * 0.8, margin: -16 }}>
      <BodyOnboard talk={{}} summary={SUMMARY} isFailed={false} judgeAgain={() => {}} />
    </View>
  );
}
