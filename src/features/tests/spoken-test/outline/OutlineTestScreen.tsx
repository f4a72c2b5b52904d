import { Text } from '#/components/Text';

/** To come. */
export default function OutlineTestScreen() {
  return <Text>OutlineTestScreen</Text>;
}
