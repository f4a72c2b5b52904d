import type { AttributionClient } from './attribution-client';

/** Not needed, because a web page isn't installed. */
export const attributionClient = undefined as AttributionClient | undefined;
