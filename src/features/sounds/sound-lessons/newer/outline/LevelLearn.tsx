import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import type { IpaOutline } from '#/features/sounds/pronunciation/newer-course';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { ItemLearn } from './ItemLearn';

type Group = NonNullable<IpaOutline['groups']>[number];

export const LevelLearn = ({ title, sessions = [] }: Group) => (
  <View style={styles.group}>
    <Text role="heading" size={12} weight="bold" style={styles.title}>
      {title}
    </Text>
    {sessions.map((session, index) => (
      <ItemLearn key={index} session={session} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  group: { gap: ratioW(8), padding: ratioW(12), paddingBottom: ratioW(8) },
  title: { marginLeft: ratioW(4), color: CommonColors.gray4 },
});
