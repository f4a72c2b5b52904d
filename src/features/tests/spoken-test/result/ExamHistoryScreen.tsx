import { Text } from '#/components/Text';

/** To come. */
export default function ExamHistoryScreen() {
  return <Text>ExamHistoryScreen</Text>;
}
