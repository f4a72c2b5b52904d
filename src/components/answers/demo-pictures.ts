const SKY = '<rect width="300" height="200" fill="#BFE6FF"/>';
const CLOUD =
  '<path d="M85 110a32 32 0 0 1 8-63 48 48 0 0 1 92-8 36 36 0 1 1 24 71Z" fill="#fff"/>';
const GROUND = '<path d="M0 165q150-40 300 0v35H0Z" fill="#8BD3A0"/>';

const drawing = (shapes: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="300" height="200" viewBox="0 0 300 200">${shapes}</svg>`,
  )}`;

const drops = (mark: (x: number, y: number) => string) =>
  [95, 125, 155, 185].map((x, index) => mark(x, index % 2 ? 150 : 130)).join('');

/** Pictures of the weather for the demo pages of widgets. */
export const WEATHER = {
  sunny: drawing(`${SKY}<circle cx="150" cy="85" r="45" fill="#FFC83D"/>${GROUND}`),
  raining: drawing(
    `<rect width="300" height="200" fill="#8FA9C4"/>${CLOUD}${drops(
      (x, y) => `<path d="M${x} ${y}l-8 22" stroke="#2F6FDE" stroke-width="7"/>`,
    )}`,
  ),
  snowing: drawing(
    `<rect width="300" height="200" fill="#6E8FB5"/><path d="M0 175h300v25H0Z" fill="#fff"/>${CLOUD}${drops(
      (x, y) => `<circle cx="${x}" cy="${y}" r="7" fill="#fff"/>`,
    )}`,
  ),
  dark: drawing(
    '<rect width="300" height="200" fill="#1F2B57"/><path d="M170 40a50 50 0 1 0 40 80 55 55 0 0 1-40-80Z" fill="#FFE08A"/><circle cx="70" cy="50" r="4" fill="#fff"/><circle cx="245" cy="60" r="4" fill="#fff"/>',
  ),
};
