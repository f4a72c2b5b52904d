import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Avatar } from '../position/Avatar';
import type { ChartReminderEntry } from './ChartReminderFriend';

interface Props {
  userInfor: ChartReminderEntry[];
  columnWidth: number;
}

/** The pictures and names of the learners in the chart, each below their column. */
export function AvatarRow({ userInfor, columnWidth }: Props) {
  const ownAvatar = useSelector(({ user }) => user.profile.avatar);
  return (
    <View style={styles.row}>
      {userInfor.map(({ isUser, userName, avatar }, place) => (
        <View key={place} style={[styles.cell, { width: columnWidth }]}>
          <View style={styles.disc}>
            <Avatar uri={isUser ? ownAvatar : avatar} size={SIZE - 2 * RIM} />
          </View>
          <Text size={12} weight="medium" numberOfLines={1} style={styles.name}>
            {userName}
          </Text>
        </View>
      ))}
    </View>
  );
}

const SIZE = ratioW(44);
const RIM = 4;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: ratioW(4) },
  cell: { alignItems: 'center', marginTop: 1 - SIZE / 2 },
  disc: { padding: RIM, borderRadius: SIZE / 2, backgroundColor: CommonColors.white },
  name: { maxWidth: '100%', color: CommonColors.text6 },
});
