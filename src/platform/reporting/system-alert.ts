import { Alert } from 'react-native';

/** The system's own window with a text and "OK". Browsers have none. */
export const systemAlert: ((title: string) => void) | undefined = (title) => Alert.alert(title);
