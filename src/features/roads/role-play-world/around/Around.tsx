/** What lies over a world: its ways out, its cards, its guide, and what is heard. */
export const Around = () => null;
