export const mayUseGallery = async () => true;

/** Downloads the file, because a browser has no gallery. */
export async function putIntoGallery(uri: string, name: string) {
  Object.assign(document.createElement('a'), { href: uri, download: name }).click();
}
