import { Alert } from 'react-native';

/** Shows the system's own dialog with a text and an "OK" button. Absent in browsers. */
export const systemAlert: ((title: string) => void) | undefined = (title) => Alert.alert(title);
