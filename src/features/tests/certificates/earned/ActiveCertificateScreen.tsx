import { Text } from '#/components/Text';

/** To come. */
export default function ActiveCertificateScreen() {
  return <Text>ActiveCertificateScreen</Text>;
}
