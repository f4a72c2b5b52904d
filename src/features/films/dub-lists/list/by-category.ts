import type { DubVideoEntry } from '#/features/films/videos/records';

/** A row with one or two films. */
interface TileRow {
  key: string;
  /** The name of the category, if this is its first row. */
  title?: string;
  videos: readonly DubVideoEntry[];
}

const TILES = 2;

/**
 * Groups the films by category, in rows. The categories keep the order in which they first appeared,
 * whichever page their films were on.
 */
export function rowsByCategory(videos: readonly DubVideoEntry[]): TileRow[] {
  const sections = new Map<string, DubVideoEntry[]>();
  for (const video of videos) {
    const { category_name = '' } = video;
    const section = sections.get(category_name);
    if (section) section.push(video);
    else sections.set(category_name, [video]);
  }
  return [...sections].flatMap(([name, all]) =>
    Array.from({ length: Math.ceil(all.length / TILES) }, (_, row) => ({
      key: `${name}/${row}`,
      title: row ? undefined : name,
      videos: all.slice(row * TILES, (row + 1) * TILES),
    })),
  );
}
