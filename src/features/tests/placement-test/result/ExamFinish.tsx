import { Text } from '#/components/Text';

/** To come. */
export default function ExamFinish() {
  return <Text>ExamFinish</Text>;
}
