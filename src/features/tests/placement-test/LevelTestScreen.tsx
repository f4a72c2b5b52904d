import { Text } from '#/components/Text';

/** To come. */
export default function LevelTestScreen() {
  return <Text>LevelTestScreen</Text>;
}
