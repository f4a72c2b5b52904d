/** Where something lies in its list. */
interface Place {
  offsetTop: number;
  offsetHeight: number;
}

/**
 * The rows of which at least half lies in the window of their list, or that fill half of it: an open topic
 * may be higher than the window. Asked many times a second while the learner scrolls, it looks up the places
 * of a few rows only.
 */
export function halfSeen<Row>(
  rows: Row[],
  window: { top: number; height: number },
  placeOf: (row: Row) => Place | undefined,
): Row[] {
  const bottom = window.top + window.height;

  let first = 0;
  let after = rows.length;
  while (first < after) {
    const middle = Math.floor((first + after) / 2);
    const place = placeOf(rows[middle] as Row);
    if (place && place.offsetTop + place.offsetHeight <= window.top) first = middle + 1;
    else after = middle;
  }

  const seen: Row[] = [];
  for (const row of rows.slice(first)) {
    const place = placeOf(row);
    if (!place || place.offsetTop >= bottom) break;
    const end = place.offsetTop + place.offsetHeight;
    const shown = Math.min(end, bottom) - Math.max(place.offsetTop, window.top);
    if (shown >= Math.min(place.offsetHeight, window.height) / 2) seen.push(row);
  }
  return seen;
}
