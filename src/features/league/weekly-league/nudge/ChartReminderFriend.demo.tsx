import { View } from 'react-native';

import { ratioW } from '#/theme/scale';

import { ChartReminderFriend } from './ChartReminderFriend';

const FRIEND = { isUser: false, userName: 'Thu Trang', percent: 80 };
const LEARNER = { isUser: true, userName: 'Bạn', percent: 45 };

/** The chart as it looks in a popup, and on a page. */
export default function ChartReminderFriendDemo() {
  return (
    <View style={{ alignItems: 'center', gap: ratioW(80), paddingVertical: ratioW(80) }}>
      <ChartReminderFriend userInfor={[FRIEND, LEARNER]} maxValue={80} />
      <ChartReminderFriend
        userInfor={[LEARNER, FRIEND]}
        maxValue={80}
        width={ratioW(286)}
        columnWidth={ratioW(107)}
        columnHeight={ratioW(227)}
        isShowAvatar={false}
        lineColor="#CFD8DC"
      />
    </View>
  );
}
