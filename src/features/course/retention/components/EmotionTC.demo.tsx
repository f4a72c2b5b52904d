import { View } from 'react-native';
import { useDispatch } from 'react-redux';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { saveEmotionAnswer } from '#/features/course/learn-feed/store/hand-overs';
import { CommonSize } from '#/theme/sizes';

import { EmotionTC } from './EmotionTC';

const QUIBO = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100"><circle cx="50" cy="55" r="40" fill="#1CB6AC"/><circle cx="36" cy="48" r="6" fill="#253255"/><circle cx="64" cy="48" r="6" fill="#253255"/><path d="M36 66q14 14 28 0" stroke="#253255" stroke-width="4" fill="none" stroke-linecap="round"/></svg>',
)}`;

const TEXT = 'Ngày mai là một ngày mới. Mình học một bài thật ngắn để thấy khá hơn nhé!';

export default function EmotionTCDemo() {
  const dispatch = useDispatch();
  return (
    <View style={{ width: CommonSize.srcWidth, height: 560, alignSelf: 'center' }}>
      <GlobalButton
        isLinear
        text="Gia sư đáp lời"
        containerStyle={{ alignSelf: 'center' }}
        onPress={() => dispatch(saveEmotionAnswer({ avatar: QUIBO, text: TEXT }))}
      />
      <EmotionTC covered={0} />
    </View>
  );
}
