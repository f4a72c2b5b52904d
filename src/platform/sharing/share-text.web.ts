import { copyText } from './clipboard';

/** Offers a text to other apps, or copies it if the browser can't share. */
export async function shareText(title: string, text: string): Promise<'offered' | 'copied'> {
  if (!navigator.share) {
    await copyText(text);
    return 'copied';
  }
  await navigator.share({ title, text }).catch((error: DOMException) => {
    if (error.name !== 'AbortError') throw error;
  });
  return 'offered';
}
