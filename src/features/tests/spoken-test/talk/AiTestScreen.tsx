import { Text } from '#/components/Text';

/** To come. */
export default function AiTestScreen() {
  return <Text>AiTestScreen</Text>;
}
