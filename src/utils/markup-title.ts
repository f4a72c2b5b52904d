const TAGS = /<\/?(?:b|blue|JadeGreen|JadeGreenNormal|orange|g)>|<\/ b>/g;

/** Removes the tags from a title, for the translation service. Tags that titles don't use are kept. */
export const handleGetTranslateTitle = (title: string) => title.replace(TAGS, '');
