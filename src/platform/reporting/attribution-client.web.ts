import type { AttributionClient } from './attribution-client';

/**
 * Absent in the browser. Attribution finds out where an install came from, and a web page isn't installed.
 */
export const attributionClient = undefined as AttributionClient | undefined;
