import { ScrollView, StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { GlobalHeader } from '#/components/headers/GlobalHeader';
import { screen } from '#/components/screen';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { goBack } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface TaskRecord {
  text?: string;
  /** "yes" if done, "no" if failed, anything else if still open. */
  status?: 'yes' | 'no' | (string & {});
}

export interface TaskListParams {
  data?: { tasks?: TaskRecord[] };
}

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.AI_LIST_MISSION_SCREEN]: TaskListParams;
  }
}

/** The tasks of a situation, and which of them the learner has done. */
export const AIListMission = ({ data }: TaskListParams) => (
  <View style={styles.screen}>
    <GlobalHeader
      title="Danh sách nhiệm vụ"
      iconLeft={<Icon name="arrow-left" />}
      onPressLeft={goBack}
    />
    <ScrollView contentContainerStyle={styles.list}>
      {data?.tasks?.map((task, index) => (
        <ItemTask key={index} task={task} index={index} />
      ))}
    </ScrollView>
  </View>
);

export default screen(SCREEN_NAME.AI_LIST_MISSION_SCREEN, AIListMission);

function colorOf(status: TaskRecord['status']) {
  if (status === 'yes') return CommonColors.green;
  return status === 'no' ? CommonColors.red3 : CommonColors.gray4;
}

function ItemTask({ task: { text, status }, index }: { task: TaskRecord; index: number }) {
  const color = colorOf(status);
  return (
    <View style={[styles.task, index === 0 && styles.first]}>
      <View style={styles.line}>
        <Icon name="target" size={ratioW(20)} color={color} />
        <Text size={14} weight="semibold" style={[styles.label, { color }]}>
          Task {index + 1}
        </Text>
        {status === 'yes' && <Icon name="check" size={ratioW(20)} color={color} />}
      </View>
      <Text size={16} style={styles.text}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  list: { paddingTop: ratioW(12), paddingHorizontal: ratioW(16), paddingBottom: ratioW(100) },
  task: { paddingVertical: ratioW(16), borderBottomWidth: 1, borderColor: CommonColors.border },
  first: { borderTopWidth: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: ratioW(8) },
  label: { flex: 1 },
  text: { maxWidth: ratioW(311), marginTop: ratioW(8) },
});
