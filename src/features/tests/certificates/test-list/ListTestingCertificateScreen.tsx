import { Text } from '#/components/Text';

/** To come. */
export default function ListTestingCertificateScreen() {
  return <Text>ListTestingCertificateScreen</Text>;
}
