const TAGS = /<\/?(?:b|blue|JadeGreen|JadeGreenNormal|orange|g)>|<\/ b>/g;

/** A title as the translation service wants it. Tags that titles don't use stay. */
export const handleGetTranslateTitle = (title: string) => title.replace(TAGS, '');
