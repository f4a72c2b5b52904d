import { Text } from '#/components/Text';

/** To come. */
export default function ExamResultScreen() {
  return <Text>ExamResultScreen</Text>;
}
