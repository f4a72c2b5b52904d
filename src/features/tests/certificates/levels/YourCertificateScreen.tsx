import { Text } from '#/components/Text';

/** To come. */
export default function YourCertificateScreen() {
  return <Text>YourCertificateScreen</Text>;
}
