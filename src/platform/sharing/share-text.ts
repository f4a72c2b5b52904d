import { Share } from 'react-native';

/** Offers a text to other apps. A learner who thinks better of it is no failure. */
export async function shareText(title: string, message: string): Promise<'offered' | 'copied'> {
  await Share.share({ title, message }, { dialogTitle: title, subject: title });
  return 'offered';
}
