import { Share } from 'react-native';

/** Offers a text to other apps. Doesn't reject if the learner cancels. */
export async function shareText(title: string, message: string): Promise<'offered' | 'copied'> {
  await Share.share({ title, message }, { dialogTitle: title, subject: title });
  return 'offered';
}
