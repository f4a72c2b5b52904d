const box = (size: number, content: string) =>
  `<svg width="${size}" height="${size}" viewBox="0 0 ${size} ${size}" fill="none" xmlns="http://www.w3.org/2000/svg">${content}</svg>`;

/** The SVG markup of a magnifying glass. @public */
export const iconSearch = (color: string) =>
  box(
    24,
    `<path fill="${color}" fill-rule="evenodd" d="M10.5 3a7.5 7.5 0 1 0 4.55 13.46l4.25 4.24a1 1 0 0 0 1.4-1.4l-4.24-4.25A7.5 7.5 0 0 0 10.5 3Zm-5.5 7.5a5.5 5.5 0 1 1 11 0 5.5 5.5 0 0 1-11 0Z"/>`,
  );

/** The SVG markup of a cross. @public */
export const iconX = (color: string) =>
  box(
    14,
    `<path fill="${color}" d="M2.3.9a1 1 0 0 0-1.4 1.4L5.58 7 .9 11.7a1 1 0 1 0 1.4 1.4L7 8.42l4.7 4.68a1 1 0 0 0 1.4-1.4L8.42 7l4.68-4.7A1 1 0 0 0 11.7.9L7 5.58 2.3.9Z"/>`,
  );

/** The SVG markup of an arrowhead that points to the left. @public */
export const iconLeft = (color: string) =>
  box(
    24,
    `<path stroke="${color}" stroke-width="2" stroke-linecap="round" stroke-linejoin="round" d="M15 5l-7 7 7 7"/>`,
  );
