interface Place {
  offsetTop: number;
  offsetHeight: number;
}

/**
 * Returns the rows that are at least half in view. A row that fills half of the visible part of the list
 * counts, too, because an open topic may be taller than that part.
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
