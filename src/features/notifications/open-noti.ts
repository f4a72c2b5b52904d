import type { PushMessage } from './store/actions';

/** Leads to what a tapped push is about. */
export function onOpenNoti(_message: PushMessage) {}
