/*
 * Shows `HighLightText` with one marked phrase, with two, and with none.
 */
import { View } from 'react-native';

import { CommonColors } from '#/theme/colors';

import { HighLightText } from './HighLightText';

/**
 * The last tip has a single underscore, which splits it into just two pieces. Nothing is marked,
 * and the underscore itself isn't shown.
 */
const TIPS = [
  'Khi nghe “I’d rather”, hãy chờ một _động từ không có to_ ngay sau đó.',
  '_Wanna_ là cách nói nhanh của _want to_: chỉ dùng khi trò chuyện.',
  'Một dấu _ đứng một mình thì không đánh dấu gì.',
];

export default function HighLightTextDemo() {
  return TIPS.map((tip) => (
    <View key={tip} style={{ flexDirection: 'row' }}>
      <HighLightText data={tip} highlightStyle={{ color: CommonColors.jade_green }} />
    </View>
  ));
}
