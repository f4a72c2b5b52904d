import { Text } from '#/components/Text';

/** To come. */
export default function BeginTestLevel() {
  return <Text>BeginTestLevel</Text>;
}
