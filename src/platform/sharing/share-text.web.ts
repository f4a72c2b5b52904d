import { copyText } from './clipboard';

/** Not every browser can share: there the text is copied. */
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
