export const mayUseGallery = async () => true;

/** A browser has no gallery: the file becomes a download. */
export async function putIntoGallery(uri: string, name: string) {
  Object.assign(document.createElement('a'), { href: uri, download: name }).click();
}
