import { View } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { CommonSize } from '#/theme/sizes';

import { PointsPage } from './PointsPage';

const RESULT = {
  activity_score: 10,
  bonus_score: 5,
  motivation: { header: 'Nói hay lắm!', description: 'Mỗi ngày trò chuyện một chút nhé.' },
};

/** The page as it looks after a talk that reviews a topic. */
export default function PointsPageDemo() {
  return (
    <View
      style={{
        width: CommonSize.srcWidth,
        alignSelf: 'center',
        backgroundColor: CommonColors.white,
      }}
    >
      <PointsPage result={RESULT} isPractice />
    </View>
  );
}
