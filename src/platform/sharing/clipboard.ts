import { setStringAsync } from 'expo-clipboard';

export const copyText = async (text: string) => void (await setStringAsync(text));
