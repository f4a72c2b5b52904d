import type { AttributionClient } from './attribution-client';

/** A web page is not installed. */
export const attributionClient = undefined as AttributionClient | undefined;
