const TAGS = /<\/?(?:b|blue|JadeGreen|JadeGreenNormal|orange|g)>|<\/ b>/g;

/** Removes the formatting tags from a text, for the translation service. */
export const handleGetTranslateTitle = (title: string | number) => String(title).replace(TAGS, '');
